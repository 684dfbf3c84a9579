import { handler, type Label, type Node, script } from '#engine';
import {
  type At,
  color,
  glyph,
  grid,
  group,
  lang,
  type PillKind,
  panel,
  picture,
  pill,
  popUp,
  roundButton,
  row,
  text,
} from '#kit';
import { CompositeRankHead } from '#src/Game/Composite/Common/Component/CompositeRankHead';
import { OtherMember } from '#src/Game/Composite/Common/UI/OtherMember';
import { OTHER_MEMBER_PAGE_NUM } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { headOf } from './seats';

const WIDTH = 1120;
const CELL = 150;

export default () => {
  const ui = new OtherMember();
  const rich = leader('gold', 'BET_WINNER', { x: -267 });
  const lucky = leader('teal', 'BET_LUCKY', { x: 267 });
  const Heads = Array.from({ length: OTHER_MEMBER_PAGE_NUM }, member);
  const TotalPlayer = text('label', '', { weight: 700 });
  const Page = text('label', '', { width: 90, lines: 1 });
  const Prev = roundButton('blue', 'left', { width: 50, taps: handler(ui, 'onPrevClicked') });
  const Next = roundButton('blue', 'right', { width: 50, taps: handler(ui, 'onNextClicked') });
  const box = panel(
    'own',
    { width: WIDTH, height: 620, title: lang('BET_MEMBERS'), close: handler(ui, 'onCloseClicked') },
    group('Leaders', { y: 184 }, rich.root, lucky.root),
    grid({ y: -28, width: 7 * CELL, gap: 0 }, ...Heads),
    row({ x: -WIDTH / 2 + 90, y: -252, gap: 10 }, glyph('users', 28, { color: color.mute }), TotalPlayer),
    row({ y: -252, gap: 10 }, Prev, Page, Next),
  );
  return script(popUp('CompositeMemberRank', {}, box), ui, {
    MillionaireHead: rich.head,
    MillionaireWinRound: rich.rounds,
    LuckyHead: lucky.head,
    LuckyWinRound: lucky.rounds,
    Heads,
    TotalPlayer,
    Page,
    Prev,
    Next,
  });
};

function member(): CompositeRankHead {
  const { root, parts } = headOf(70, { y: 22 });
  const Name_Text = text('caption', '', { y: -30, width: 132, lines: 1, color: color.main });
  const Money_Value = text('amount', '', {
    y: -52,
    width: 132,
    lines: 1,
    size: 18,
    weight: 700,
    color: color.money,
  });
  const cell = group('Member', { width: CELL, height: 140 }, root, Name_Text, Money_Value);
  return script(cell, CompositeRankHead, { ...parts, Name_Text, Money_Value });
}

/** One of the two leaders, who stand above the list of members. */
function leader(kind: PillKind, title: string, at: At) {
  const { root, parts } = headOf(82, { x: -200 });
  const Name_Text = text('label', '', { x: -144, y: 26, width: 210, lines: 1, align: 'left' });
  const Money_Value = text('money', '', { size: 22, width: 110, lines: 1, align: 'left' });
  const rounds = text('number', '', { size: 22 });
  const back = picture(
    'ui/row-0',
    { name: 'Leader', width: 518, height: 112, ...at },
    root,
    pill(kind, lang(title), { x: 200, y: 30 }),
    Name_Text,
    count('BET_MEMBER_WON', Money_Value, -144),
    count('BET_MEMBER_ROUNDS', rounds, 40),
  );
  return { root: back, head: script(back, CompositeRankHead, { ...parts, Name_Text, Money_Value }), rounds };
}

function count(title: string, value: Label, x: number): Node {
  const caption = text('caption', lang(title), { align: 'left' });
  return Object.assign(row({ gap: 8, anchorX: 0 }, caption, value), { x, y: -22 });
}
