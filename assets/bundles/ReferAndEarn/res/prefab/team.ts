import { Button, handler, Prefab, script } from '#engine';
import {
  closeButton,
  color,
  emptyList,
  everywhere,
  glyph,
  group,
  lang,
  list,
  listHead,
  listRow,
  picture,
  roundButton,
  text,
} from '#kit';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';
import { ReferMember } from '#src/Game/client/logic/ui/ReferAndEarn/ReferMember';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const X = 171;
const WIDTH = 770;
/** Where the columns stand, from the middle of the list. */
const [NAME, STATUS, TEAM, WARNING] = [-361, 15, 184, 347];

export function team(ui: ReferAndEarn) {
  const Heads = group(
    'heads',
    { x: X, y: 98, active: false },
    listHead(lang('REFER_NAME'), { x: NAME, width: 240, align: 'left' }),
    listHead(lang('REFER_STATUS'), { x: STATUS, width: 220 }),
    listHead(lang('REFER_TEAM_SIZE'), { x: TEAM + 8, width: 120 }),
  );
  const Empty = emptyList(lang('REFER_NO_TEAM'), { x: X, y: -110, active: false });
  const rows = list({ x: X, y: -119, width: WIDTH, height: 400, gap: 6 });
  const Team = rows.node.attach(ListView, {
    DefaultItem: new Prefab('ReferMember', () => member(ui)),
    Frame: true,
  });
  return { TeamPanel: group('team', {}, Heads, Empty, rows), Heads, Empty, Team };
}

function member(ui: ReferAndEarn) {
  const item = new ReferMember();
  const Name = text('row', '', { x: NAME, width: 280, lines: 1, align: 'left', size: 23 });
  const Status = text('label', '', { x: STATUS, width: 210, lines: 1 });
  const TeamCount = text('row', '', { x: TEAM + 24, align: 'left', size: 23, maxWidth: 90 });
  const Warning = roundButton('blue', 'info', {
    x: WARNING,
    width: 46,
    taps: handler(item, 'onWarning'),
  }).node;
  const sign = glyph('users', 28, { x: TEAM, color: color.mute });
  const back = listRow('plain', { width: WIDTH, height: 62 }, Name, Status, sign, TeamCount, Warning);
  return asRow(
    script(back, item, { Name, Status, TeamCount, Warning, taps: [handler(ui, 'onWarningClick')] }),
  );
}

/** What a friend still has to do. A tap beside the panel closes it. */
export function condition(ui: ReferAndEarn) {
  const lines = ['DEPOSIT', 'PHONE', 'GAMES'].map((id, i) => {
    const y = 118 - 36 * i;
    const value = text('label', '', { x: -24, y, align: 'right', weight: 700, color: color.money });
    return {
      value,
      caption: text('label', lang(`REFER_CONDITION_${id}`), { x: -306, y, align: 'left', maxWidth: 200 }),
    };
  });
  const ConditionPanel = picture(
    'ui/panel-plain',
    { width: 330, height: 196, anchorX: 1, anchorY: 0 },
    text('label', lang('REFER_CONDITIONS'), {
      x: -306,
      y: 164,
      align: 'left',
      maxWidth: 220,
      color: color.soft,
    }),
    ...lines.flatMap(({ value, caption }) => [value, caption]),
    closeButton(handler(ui, 'onCloseConditionClick'), { x: -8, y: 186, scale: 0.8 }),
  ).node;
  const Condition = group('Condition', { ...everywhere(), active: false }, ConditionPanel);
  Condition.attach(Button, { clicks: [handler(ui, 'onCloseConditionClick')], isNotPlaySound: true });
  const [Deposit, Phone, Games] = lines.map(({ value }) => value);
  return { Condition, ConditionPanel, Deposit: Deposit!, Phone: Phone!, Games: Games! };
}
