import { handler, type Node, script } from '#engine';
import { button, color, field, lang, panel, pill, popUp, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { TurnAddress } from '#src/Game/client/logic/ui/TurnTable/TurnAddress';
import { TurnAddressInputStatus } from '#src/Game/client/logic/ui/TurnTable/TurnAddressInputStatus';

/** How far each half is from the middle of the panel. */
const X = 178;
const WIDTH = 336;

/** There are two fields in each row; the last one is as wide as both halves. */
const captions = ['NAME', 'PHONE_NUMBER', 'PIN', 'STATE', 'CITY', 'HOUSE', 'STREET'];
const PHONE = 1;
const STREET = 6;

export default () => {
  const ui = new TurnAddress();
  const Fields = captions.map((_, i) => entry(ui, i).attach(TurnAddressInputStatus));
  const noQueryTips = pill('tip', lang('WHEEL_NO_DELIVERY'), { y: -203, active: false, maxWidth: 690 }).node;
  const box = panel(
    'form',
    { y: -6, title: lang('WHEEL_ADDRESS'), close: handler(ui, 'onClose') },
    ...captions.map((id, i) =>
      text('caption', lang(`WHEEL_${id}`), {
        x: i % 2 ? X - WIDTH / 2 + 4 : 4 - X - WIDTH / 2,
        y: topOf(i) + 39,
        width: WIDTH - 8,
        lines: 1,
        align: 'left',
        color: color.soft,
      }),
    ),
    ...Fields,
    button('blue', lang('WHEEL_DELIVERY'), { x: -X, y: -203, width: WIDTH, taps: handler(ui, 'onQuery') }),
    button('gold', lang('WHEEL_SUBMIT'), {
      x: X,
      y: -203,
      width: WIDTH,
      taps: handler(ui, 'checkAddressInfo'),
    }),
    noQueryTips,
  );
  return script(popUp('TurnAddress', {}, box), ui, { Fields, noQueryTips });
};

function entry(ui: TurnAddress, index: number): Node {
  const at = { ...placeOf(index), name: String(index + 1), height: 48 };
  if (index === PHONE) return numericField('', { ...at, leftSide: true, passesTap: true }).node;
  const box = field('', at);
  box.began = [handler(ui, 'onEditBegan')];
  return box.node;
}

const topOf = (index: number): number => 155 - 84 * Math.floor(index / 2);
const placeOf = (index: number) =>
  index === STREET
    ? { x: 0, y: topOf(index), width: 2 * X + WIDTH }
    : { x: index % 2 ? X : -X, y: topOf(index), width: WIDTH };
