import { lobbyMarks } from '../draw/lobby.mjs';
import { lobbyNight } from '../draw/scenery.mjs';
import { featured, pictures, tiles } from '../draw/tiles.mjs';

export default { frames: [tiles, featured, pictures, lobbyMarks, lobbyNight] };
