import { handler, type Node, Prefab, script } from '#engine';
import {
  button,
  chooser,
  color,
  everywhere,
  type FieldOptions,
  field,
  glyph,
  group,
  lang,
  list,
  panel,
  picture,
  pressable,
  text,
} from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { WalletKYCDocument } from '#src/Game/client/logic/Wallet/WalletKYCDocument';
import { WalletKYCStateItem } from '#src/Game/client/logic/Wallet/WalletKYCStateItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const ENTRY = { x: -290, width: 520, height: 56 };
const PHOTO = { width: 250, height: 210 };

/** The player's identity card. */
export function kycDocument(): WalletKYCDocument {
  const step = new WalletKYCDocument();
  const form = cardForm(step);
  const again = button('gold', lang('COMMON_TRY_AGAIN'), {
    y: -150,
    width: 260,
    taps: handler(step, 'onRejectedClicked'),
  });
  const Success = result('records/success', 'KYC_VERIFIED');
  const Waitting = result('records/wait-check', 'KYC_IN_REVIEW');
  const Rejected = result('records/failed', 'KYC_REJECTED', again.node);
  const drop = stateList(step);
  const root = group('Document', { active: false }, form.node, Success, Waitting, Rejected, drop.StateDrop);
  return script(root, step, { UnKYC: form.node, Success, Waitting, Rejected, ...form.parts, ...drop });
}

function result(sign: string, message: string, ...parts: readonly Node[]): Node {
  return group(
    'Result',
    { active: false },
    picture(sign, { y: 60, width: 110, height: 110 }),
    text('row', lang(message), { y: -50, width: 700, lines: 1, size: 30 }),
    ...parts,
  );
}

function cardForm(step: WalletKYCDocument) {
  const typed = (hint: string, options: FieldOptions) => field(lang(hint), { ...ENTRY, ...options });
  const NameInput = typed('KYC_DOC_PLACEHOLDER', {
    y: 140,
    maxLength: 60,
    ended: handler(step, 'onNameInputEnd'),
  });
  const NumberInput = numericField(lang('KYC_INPUT_AADHAAR'), {
    ...ENTRY,
    y: 38,
    maxLength: 12,
    ended: handler(step, 'onNumberInputEnd'),
    passesTap: true,
  });
  const DateInput = field('DD/MM/YYYY', {
    ...ENTRY,
    y: -64,
    changed: handler(step, 'onDateInput'),
    ended: handler(step, 'onDateInputEnd'),
  });
  const state = chooser(lang('KYC_DOC_INPUT_TIP_4'), handler(step, 'onStateClicked'), { ...ENTRY, y: -166 });
  state.label.node.color = color.hint;
  const front = photo('card-front', 'KYC_FRONT', 126);
  const back = photo('card-back', 'KYC_BACK', 406);
  pressable(front.node, handler(step, 'onFrontSideClicked'));
  pressable(back.node, handler(step, 'onBackSideClicked'));
  const SubmitButton = button('gold', lang('DOC_SUBMIT'), {
    x: 266,
    y: -148,
    width: 360,
    height: 76,
    taps: handler(step, 'onSubmitClicked'),
  });
  const node = group(
    'Form',
    { y: -30, active: false },
    caption('KYC_NAME', 186),
    NameInput,
    caption('KYC_AADHAAR', 84),
    NumberInput,
    caption('KYC_BIRTHDAY', -18),
    DateInput,
    caption('KYC_STATE', -120),
    state.box,
    front.node,
    back.node,
    SubmitButton,
  );
  const Selected = [front.mark, back.mark] as const;
  return {
    node,
    parts: { NameInput, NumberInput, DateInput, StateTitle: state.label, Selected, SubmitButton },
  };
}

const caption = (id: string, y: number) =>
  text('label', lang(id), {
    x: ENTRY.x - ENTRY.width / 2 + 4,
    y,
    width: 500,
    lines: 1,
    align: 'left',
    size: 20,
  });

/** The field for a photo of one side of the card; `mark` shows once there is one. */
function photo(sample: string, caption: string, x: number) {
  const mark = picture('records/success', { x: 96, y: 84, width: 40, height: 40, active: false });
  const { node } = picture(
    'ui/well',
    { name: 'Photo', x, y: 60, ...PHOTO },
    picture(`withdraw/${sample}`, { y: 24, scale: 0.76, opacity: 150 }),
    glyph('camera', 52, { y: 24, color: color.white }),
    text('label', lang(caption), { y: -78, width: PHOTO.width - 20, lines: 1 }),
    mark,
  );
  return { node, mark: mark.node };
}

const DROP = { width: ENTRY.width, height: 400 };

/** The list of India's states, which lies over the form. A tap beside it closes it. */
function stateList(step: WalletKYCDocument) {
  const rows = list({ x: -6, width: DROP.width - 50, height: DROP.height - 30, gap: 0 });
  const box = panel('own', { x: ENTRY.x, y: -16, ...DROP, plain: true }, rows);
  const beside = pressable(group('Beside', everywhere()), handler(step, 'onStateDropClose'), {});
  beside.key = 'Escape';
  const StateDrop = group('StateDrop', { ...everywhere(), active: false }, beside, box);
  const StateList = rows.node.attach(ListView, {
    DefaultItem: new Prefab('State', () => stateRow(DROP.width - 50)),
  });
  return { StateDrop, StateList };
}

function stateRow(width: number) {
  const item = new WalletKYCStateItem();
  const name = text('row', '', { x: 16 - width / 2, width: width - 32, lines: 1, align: 'left', size: 23 });
  const row = group('State', { width, height: 48 }, name);
  return asRow(
    script(row, item, { StateName: name, CellButton: pressable(row, handler(item, 'onCellClicked')) }),
  );
}
