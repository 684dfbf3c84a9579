import { handler, script } from '#engine';
import { lang, panel, popUp, row, type Text, text } from '#kit';
import { NewVip } from '#src/Game/client/logic/ui/NewVip/NewVip';
import { benefit } from '../../../../resources/prefab/ui/NewVip/benefit';
import { frames } from './frames';
import { gifts } from './gifts';
import { ladder } from './ladder';
import { pot } from './pot';
import { prize } from './prizes';
import { headPart } from './standing';
import { well } from './well';

export default () => {
  const ui = new NewVip();
  const head = headPart();
  const Pot = pot({ x: 379, y: 217 });
  const Ladder = ladder(ui);
  const Benefits = (['extra', 'free', 'discount', 'frame', 'entry', 'service'] as const).map(benefit);
  const strip = row({ x: -554, y: 19, anchorX: 0, gap: 22, height: 30 }, ...Benefits);
  const PrizesTitle = wellTitle('');
  const Prizes = [prize('upgrade', 38), prize('week', -68)];
  const Frames = frames();
  const Gifts = gifts();
  const box = panel(
    'list',
    { title: 'VIP', close: handler(ui, 'onCloseClicked') },
    head.node,
    Pot,
    Ladder,
    well({ y: 19, width: 1144, height: 56 }),
    strip,
    well({ x: -387, y: -157 }, PrizesTitle, ...Prizes),
    well({ y: -157 }, wellTitle(lang('VIP_FRAMES')), Frames),
    well({ x: 387, y: -157 }, wellTitle(lang('VIP_GIFTS')), Gifts),
  );
  const root = popUp('NewVip', {}, box);
  return script(root, ui, { ...head.parts, Pot, Ladder, Benefits, PrizesTitle, Prizes, Frames, Gifts });
};

const wellTitle = (title: Text) =>
  text('label', title, {
    x: -166,
    y: 109,
    width: 332,
    lines: 1,
    align: 'left',
    weight: 700,
    color: 0xffecb8,
  });
