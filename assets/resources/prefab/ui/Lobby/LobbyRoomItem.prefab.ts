import { roomRow } from './roomRow';

export default () => roomRow({ PointValue: [-220, 170], ActivePlayers: [224, 112], hasSeats: true });
