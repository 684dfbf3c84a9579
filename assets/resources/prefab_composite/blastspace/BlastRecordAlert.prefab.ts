import { handler, type Label, type Node, Prefab, script } from '#engine';
import { color, divider, group, lang, list, listHead, panel, picture, popUp, type Text, text } from '#kit';
import { BlastRecordAlert, BlastRecordAlertItem } from '#src/Game/Composite/BlastSpace/BlastRecordAlert';
import { BANDS } from '#src/Game/Composite/BlastSpace/Common/bands';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { TableList } from '#src/Game/fromework/component/TableView/TableList';

const SIZE = { width: 980, height: 640 };
const WIDTH = 900;
/** The width of the first column, which says what a row is about. */
const FIRST = 190;
const COLUMN = (WIDTH - FIRST) / BANDS.length;
const columnAt = (band: number): number => FIRST + (band + 0.5) * COLUMN - WIDTH / 2;
const LABEL = { x: 24 - WIDTH / 2, width: FIRST - 30, align: 'left' } as const;

export default () => {
  const alert = new BlastRecordAlert();
  const captions = BANDS.map((band, index) => {
    const caption: Text = 'caption' in band ? band.caption : lang('BLAST_ABOVE');
    const words = { width: COLUMN - 22, lines: 1, size: 21, weight: 800, color: band.color } as const;
    return onPill(columnAt(index), 214, text('label', caption, words));
  });
  const Chance = figures(162, color.main);
  const Times = figures(120, color.main);
  const Highest = figures(78, color.money);
  const flights = list({ y: -133, width: WIDTH, height: 318, gap: 4 });
  const box = panel(
    'own',
    { ...SIZE, y: -14, title: lang('BLAST_STATISTICS'), close: handler(alert, 'onCloseClicked') },
    heading('BLAST_MULTIPLE', 214),
    heading('BLAST_SHARE', 162),
    heading('BLAST_TIMES', 120),
    heading('BLAST_HIGHEST', 78),
    ...captions,
    ...Chance,
    ...Times,
    ...Highest,
    divider({ y: 42, width: WIDTH }),
    flights,
  );
  const BottomList = flights.node.attach(TableList, {
    DefaultItem: new Prefab('Flight', flight),
    renderEvents: [handler(alert, 'onBottomItemRender')],
  });
  return script(popUp('BlastRecordAlert', { outside: handler(alert, 'onCloseClicked') }, box), alert, {
    Chance,
    Times,
    Highest,
    BottomList,
  });
};

const heading = (id: string, y: number): Label => listHead(lang(id), { ...LABEL, y, color: color.mute });
const figures = (y: number, tint: number): Label[] =>
  BANDS.map((_, band) =>
    text('row', '', { x: columnAt(band), y, width: COLUMN - 12, lines: 1, color: tint }),
  );

/** The colours of the bands can only be read on a dark ground. */
const onPill = (x: number, y: number, words: Label): Node =>
  group(
    'Band',
    { x, y },
    picture('white/pill', { width: COLUMN - 10, height: 36, color: color.night }),
    words,
  );

function flight(): Node {
  const Pertod = text('label', '', { ...LABEL, lines: 1, color: color.mute });
  const WinRates = BANDS.map(({ color }, band) => {
    const place = { x: columnAt(band), width: COLUMN - 24, lines: 1 };
    return text('label', '', { ...place, weight: 800, color });
  });
  const ground = { x: FIRST / 2, width: WIDTH - FIRST, height: 36, color: color.night, opacity: 215 };
  const row = group(
    'Flight',
    { width: WIDTH, height: 40 },
    picture('white/round', ground),
    Pertod,
    ...WinRates,
  );
  return asRow(script(row, BlastRecordAlertItem, { Pertod, WinRates })).node;
}
