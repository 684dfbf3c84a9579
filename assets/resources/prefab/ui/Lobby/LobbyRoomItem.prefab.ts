import { roomRow } from './roomRow';

export default () => roomRow({ PointValue: [-220, 152], ActivePlayers: [210, 118], hasSeats: true });
