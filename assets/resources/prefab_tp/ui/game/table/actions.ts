import { type Button, type Handler, handler, type Node } from '#engine';
import { button, checkbox, type Glyph, glyph, group, ink, inked, lang, row, text } from '#kit';
import type { TeenPattiUI } from '#src/Game/client/teenpatti/ui/game/TeenPattiUI';

const Y = -308;

/** What the player can do in their own turn, along the foot of the table. */
export function actionBar(ui: TeenPattiUI) {
  const PackButton = button('red', lang('TP_BTN_PACK'), {
    x: -524,
    y: Y,
    width: 184,
    glyph: 'pack',
    taps: handler(ui, 'onPackedClicked'),
  });
  const show = showButton(handler(ui, 'onShowClicked'));
  const low = stakeButton('CallorBlind', 'gold', 304, handler(ui, 'onWagerClicked', '0'));
  const high = stakeButton('CallorBlindTwo', 'teal', 478, handler(ui, 'onWagerClicked', '1'));
  const hidden = { active: false };
  const SubButton = checkbox({ x: 190, y: Y + 1, ...hidden, taps: handler(ui, 'onSubClicked') });
  const AddButton = checkbox({ x: 592, y: Y + 1, ...hidden, taps: handler(ui, 'onAddClicked') });
  const AutoWagerButton = checkbox({ x: 480, y: -238, ...hidden });
  const Bottom = group(
    'Bottom',
    { active: false },
    PackButton,
    show.ShowButton,
    low.button,
    high.button,
    SubButton,
    AddButton,
    AutoWagerButton,
  );
  return {
    Bottom,
    PackButton,
    ...show,
    CallorBlind: low.button,
    WagerBlind: low.blind,
    WagerChaal: low.chaal,
    WagerMoney: low.money,
    CallorBlindTwo: high.button,
    WagerBlindTwo: high.blind,
    WagerChaalTwo: high.chaal,
    WagerMoneyTwo: high.money,
    SubButton,
    AddButton,
    AutoWagerButton,
  };
}

/** Asks the last opponent for a show; as long as there are several, one of them for a side show. */
function showButton(taps: Handler) {
  const ShowButton = button('blue', '', { x: -292, y: Y, width: 252, taps });
  const caption = (id: string): Node => {
    const letters = { size: 26, maxWidth: 180, ...inked(ink.blue) };
    const sign: Glyph = 'show';
    return row({ gap: 8 }, glyph(sign, 30, { color: ink.blue.color }), text('button', lang(id), letters));
  };
  const Font_Show = caption('TP_BTN_SHOW_LAST');
  const Font_Side_Show = caption('TP_BTN_SIDE_SHOW');
  for (const part of [Font_Show, Font_Side_Show]) ShowButton.node.add(part);
  return { ShowButton, Font_Show, Font_Side_Show };
}

/** The button of a stake, which is called "blind" until the player has seen the cards, then "chaal". */
function stakeButton(name: string, kind: 'gold' | 'teal', x: number, taps: Handler) {
  const made: Button = button(kind, '', { name, x, y: Y + 1, width: 166, height: 76, taps });
  const letters = { lines: 1, width: 146, ...inked(ink[kind]) };
  const caption = (id: string) => text('button', lang(id), { ...letters, y: 16, size: 21 });
  const [blind, chaal] = [caption('TP_BTN_BLIND'), caption('TP_BTN_CHAAL')];
  const money = text('amount', '', { ...letters, y: -12, size: 29, weight: 800 });
  for (const part of [blind, chaal, money]) made.node.add(part.node);
  return { button: made, blind: blind.node, chaal: chaal.node, money };
}
