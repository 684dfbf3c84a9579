import { roomRow } from './roomRow';

export default () => roomRow({ PointValue: [-167.5, 260], ActivePlayers: [132.5, 150], hasSeats: false });
