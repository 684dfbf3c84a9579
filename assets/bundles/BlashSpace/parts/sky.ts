import { type Node, Prefab, script } from '#engine';
import { everywhere, group, picture } from '#kit';
import { BlastSpaceBG } from '#src/Game/Composite/BlastSpace/BlastSpaceBG';
import {
  BlastSpaceMeteor,
  BlastSpaceMeteorite,
  BlastSpaceStar,
} from '#src/Game/Composite/BlastSpace/skyItems';
import { meteor, rock } from './figures';

/** The looks of a star, picked at random. The first and the last come half as often as the others. */
const LIGHTS = ['star1', 'star2', 'star3'];
const LOOKS = ['planet-jade', ...LIGHTS, ...LIGHTS, 'moon', ...LIGHTS, 'planet-violet'];
const SIZE = { width: 100, height: 100 };

const star = (): Node => {
  const looks = LOOKS.map((name) => picture(`blast/${name}`, { active: false }).node);
  return script(group('Star', SIZE, ...looks), BlastSpaceStar, { StarAry: looks }).node;
};
const shooting = (): Node => {
  const figure = meteor();
  return script(group('Meteor', { width: 60, height: 200 }, figure), BlastSpaceMeteor, { Star: figure }).node;
};
const tumbling = (): Node => {
  const rocks = [1, 2, 3].map(rock);
  const root = group('Meteorite', { width: 220, height: 220 }, ...rocks);
  return script(root, BlastSpaceMeteorite, { MeteoriteAry: rocks }).node;
};

/** Fills the screen; the places of stars, meteors and rocks count from the bottom left. */
export function space(): BlastSpaceBG {
  const SkyNodes = [0, 1, 2].map((index) => picture('blast/sky', { name: `Sky${index}` }).node);
  SkyNodes[1]?.add(picture('blast/planet-ring', { x: 215, y: 120, scale: 1.1 }).node);
  const corner = (name: string) => group(name, { left: 0, bottom: 0 });
  const [StarParent, MeteorParent, MeteoriteParent] = [
    corner('Stars'),
    corner('Meteors'),
    corner('Meteorites'),
  ];
  const root = group('Space', everywhere(), ...SkyNodes, StarParent, MeteorParent, MeteoriteParent);
  return script(root, BlastSpaceBG, {
    SkyNodes,
    StarParent,
    MeteorParent,
    MeteoriteParent,
    BlastStar: new Prefab('BlastStar', star),
    BlastMeteor: new Prefab('BlastMeteor', shooting),
    BlastMeteorite: new Prefab('BlastMeteorite', tumbling),
  });
}
