import { handler, InputBlocker, type Node, type Part, script } from '#engine';
import { button, color, everywhere, glyph, group, lang, Pill, picture, pill, pulsing, row, text } from '#kit';
import type { TableBoard } from '#src/Game/client/logic/game/TableBoard';
import { TableOptTips } from '#src/Game/client/logic/game/TableOptTips';

/** Says what a player who hesitates can do; its signs point at the piles. */
export function operationTips(): TableOptTips {
  const banner = pill('tip', '', { y: -26, maxWidth: 640 });
  banner.node.scale = 0.8;
  const sign = (x: number) => pulsing(picture('ui/pointer', { x, y: 190, angle: -90, scale: 1.3 }));
  const DrawTips = group('DrawTips', {}, sign(-170), sign(0));
  const DiscardTips = group('DiscardTips', {}, sign(0));
  const root = group('OperationTips', { active: false }, banner, DrawTips, DiscardTips);
  return script(root, TableOptTips, { TipsLabel: banner.label, DrawTips, DiscardTips });
}

/** Hangs under a pile and says why a tap on it does nothing. */
export function deckTips() {
  const label = text('label', '', { name: 'TipsLab' });
  label.maxWidth = 330;
  const bubble = picture('ui/tips', { name: 'DeckTips', anchorY: 1 }, label);
  bubble.node.attach(Pill, { label, padX: 24, padY: 10 });
  const DeckTips = group('DeckTips', { active: false, zIndex: 6000 }, bubble);
  return { DeckTips, DeckTipsLabel: label };
}

/** Where a card can be dropped for a group of its own. */
export const newGroup = (): Node =>
  picture(
    'card/slot',
    { name: 'NewGroup', width: 126, height: 180, zIndex: 700, active: false },
    text('label', lang('TABLE_NEW_GROUP'), { width: 116, lines: 2, size: 20, weight: 700, color: 0xcff3e4 }),
  ).node;

/** Notices in place of the hand, for players who have none to play. */
export function noticePanels(board: TableBoard) {
  const change = () =>
    button('teal', lang('ZH_SWITCH'), { width: 210, height: 54, taps: handler(board, 'onSwitchClicked') });
  const notice = (width: number, ...parts: readonly Part[]) =>
    picture('ui/tips', { y: -150, width, height: 96, active: false }, row({ gap: 30, height: 54 }, ...parts))
      .node;
  const WaitSwitchButton = change();
  const DropSwitchButton = change();
  const DropLabel = text('row', '');
  const watching = text('body', lang('TABLE_WAIT_TWO'), { width: 460, lines: 2 });
  return {
    WaittingNode: notice(780, watching, WaitSwitchButton),
    WaitSwitchButton,
    DeclareFail: notice(440, DropLabel, DropSwitchButton),
    DropLabel,
    DropSwitchButton,
  };
}

/**
 * Covers the hand and takes its taps while the service plays for the player. Its text leaves room for that
 * of the toss.
 */
export function autoPlay(board: TableBoard): Node {
  const veil = picture('white/dot', { ...everywhere(), color: color.dim, opacity: 190 });
  const node = group(
    'AutoPlay',
    { left: 0, right: 0, bottom: 0, height: 318, active: false },
    veil,
    text('body', lang('GAME_AUTO_PLAY_TIPS'), { y: 9, width: 700, lines: 1, weight: 600 }),
    button('gold', lang('TABLE_BTN_BACK'), { y: -47, width: 220, taps: handler(board, 'onAutoPlayClicked') }),
  );
  node.attach(InputBlocker);
  return node;
}

/** The prize of a tournament. */
export function bonus() {
  const label = text('number', '', { color: color.money });
  const node = row({ gap: 6, active: false }, glyph('trophy', 30, { color: color.money }), label);
  return { BonusNode: node, Bonus: label };
}
