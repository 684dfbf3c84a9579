import { handler, type Node, script } from '#engine';
import { button, color, column, glyph, lang, panel, picture, popUp, text } from '#kit';
import { WalletRecentDetail } from '#src/Game/client/logic/Wallet/WalletRecentDetail';
import { factLine, factLines } from './factLine';

const WIDTH = 832;
/** The distance from one step to the next. */
const STEP = 270;

export default (): Node => {
  const page = new WalletRecentDetail();
  const steps = processSteps();
  const line = (caption = '') => factLine(caption && lang(caption), WIDTH - 20);
  const id = line('TS_TI');
  const date = line('RECORDS_DATE');
  const reason = line('RECORDS_TYPE');
  const [balance, bottom1, bottom2] = [line(), line(), line()];
  for (const { name } of [balance, bottom1, bottom2]) name.node.active = false;
  const close = handler(page, 'onBackClicked');
  const box = panel(
    'own',
    { y: -10, width: 900, height: 648, title: lang('RECORDS_DETAILS'), close },
    column(
      { y: 34, gap: 28 },
      steps.ProcessNode,
      factLines(0, [id, date, reason, balance, bottom1, bottom2]),
    ),
    button('teal', lang('RECORDS_CONTACT'), {
      glyph: 'head',
      y: -256,
      width: 300,
      taps: handler(page, 'onContactClicked'),
    }),
  );
  return script(popUp('WalletRecentDetail', { outside: close }, box), page, {
    ...steps,
    TransactionId: id.value,
    Date: date.value,
    Reason: reason.value,
    Balance: balance.name,
    BalanceRaw: balance.value,
    Bottom1: bottom1.name,
    Bottom1Raw: bottom1.value,
    Bottom2: bottom2.name,
    Bottom2Raw: bottom2.value,
  }).node;
};

/** Two steps that are done, and the result. */
function processSteps() {
  const caption = { y: -26, width: STEP - 24, lines: 1 } as const;
  const Process1 = text('label', '', { x: -STEP, ...caption });
  const Process2 = text('label', '', caption);
  const Result = text('label', '', { x: STEP, ...caption, weight: 700 });
  const disc = { y: 20, width: 40, height: 40 };
  const ResultSprite = picture('white/circle', { x: STEP, ...disc });
  const Icon_Filed = picture('records/failed', { x: STEP, ...disc });
  const done = (x: number) =>
    picture('ui/round-teal', { x, ...disc }, glyph('check', 22, { color: color.white }));
  const well = picture(
    'ui/well',
    { name: 'Process', width: WIDTH, height: 112, active: false },
    picture('white/dot', { y: 20, width: 2 * STEP, height: 4, color: color.teal }),
    done(-STEP),
    done(0),
    ResultSprite,
    Icon_Filed,
    Process1,
    Process2,
    Result,
  );
  return { ProcessNode: well.node, Process1, Process2, Result, ResultSprite, Icon_Filed: Icon_Filed.node };
}
