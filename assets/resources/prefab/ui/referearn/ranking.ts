import { Prefab, script } from '#engine';
import { group, head, lang, list, listHead, listRow, picture, text } from '#kit';
import { ReferRankItem } from '#src/Game/client/logic/ui/Referearn/ReferRankItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const WIDTH = 1130;
const [RANK, HEAD, NAME, PRIZE, REFERRALS] = [-500, -410, -360, 160, 430];

/** The ranking of players who invite friends. */
export function ranking() {
  const heads = [
    listHead(lang('REFER_RANK_RANK'), { x: RANK, y: 182, width: 110 }),
    listHead(lang('REFER_NAME'), { x: NAME, y: 182, width: 300, align: 'left' }),
    listHead(lang('REFER_TOTAL_BONUS'), { x: PRIZE, y: 182, width: 240 }),
    listHead(lang('REFER_TITLE_RALS'), { x: REFERRALS, y: 182, width: 240 }),
  ];
  const rows = list({ y: -74, width: WIDTH, height: 460 });
  const RankListView = rows.node.attach(ListView, { DefaultItem: new Prefab('ReferRank', place) });
  return { view: group('ranking', { active: false }, ...heads, rows), bindings: { RankListView } };
}

function place() {
  const Medal = picture('contest/rank1', { x: RANK, y: -3, scale: 0.62, active: false });
  const Rank = text('number', '', { x: RANK, width: 80, lines: 1 });
  const Head = head(52, { x: HEAD });
  const Name = text('row', '', { x: NAME, width: 340, lines: 1, align: 'left' });
  const Prize = text('amount', '', { x: PRIZE, width: 240, lines: 1 });
  const Referrals = text('row', '', { x: REFERRALS, width: 240, lines: 1 });
  const Back = listRow('plain', { width: WIDTH, height: 70 }, Medal, Rank, Head, Name, Prize, Referrals);
  return asRow(script(Back, ReferRankItem, { Back, Medal, Rank, Head, Name, Prize, Referrals }));
}
