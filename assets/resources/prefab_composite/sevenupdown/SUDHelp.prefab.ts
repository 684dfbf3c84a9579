import { group, lang, picture } from '#kit';
import { beads } from '#src/Game/Composite/SevenUpDown/Script/beadLook';
import { diePath } from '#src/Game/Composite/SevenUpDown/Script/SUDDealer';
import { sevenUpDown } from '#src/Game/Composite/SevenUpDown/Script/sevenUpDown';
import { areaTitle } from '../common/areas';
import { rulesWindow } from '../common/rules';

const die = (face: number, x: number) => picture(diePath(face, 1, false), { x });

export default () =>
  rulesWindow(
    'SUDHelp',
    sevenUpDown,
    group(
      'Example',
      { height: 110 },
      die(2, -130),
      areaTitle('+', 44, { x: -70 }),
      die(3, -10),
      areaTitle('=', 44, { x: 50 }),
      picture(beads[1], { x: 130, width: 76, height: 76 }, areaTitle('7', 46)),
    ),
    ['SUD_RULE_1', 'SUD_RULE_2', 'SUD_RULE_3'].map(lang),
  );
