import { handler, type Part } from '#engine';
import { button, color, field, group, lang, listRow, picture, richText, row, shine, text } from '#kit';
import type { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { totals } from './totals';

const LEFT = -290;
const RIGHT = 290;
const WIDTH = 560;

/** How one earns, the player's own code, and ways to share it. */
export function rules(ui: ReferearnMain) {
  const title = text('heading', lang('REFER_RULE_TITLE'), { x: LEFT, y: 94, size: 36, maxWidth: WIDTH });
  title.gradient = shine.ivory;
  const [RuleLabel1, RuleLabel2] = [ruleText(), ruleText()];
  const more = text('label', lang('REFER_RULE_STEP3'), { x: -206, width: 316, lines: 2, align: 'left' });
  const details = button('blue', lang('REFER_RULE_STEP_DETAIL'), {
    x: 196,
    width: 138,
    height: 46,
    taps: handler(ui, 'onServiceClicked'),
  });
  const steps = [[RuleLabel1], [RuleLabel2], [more, details]].map((parts, i) => step(i + 1, parts));
  const { invitation, ...code } = invitationCode(ui);
  const shares = row(
    { y: -264, gap: 24 },
    button('blue', lang('REFER_SHARE_FACEBOOK'), { width: 280, taps: handler(ui, 'onFacebookClicked') }),
    button('blue', lang('REFER_SHARE_WHATSAPP'), { width: 280, taps: handler(ui, 'onWhatsappClicked') }),
    button('gold', lang('REFER_SHARE_SHARE'), { width: 280, taps: handler(ui, 'onShareClicked') }),
  );
  const view = group('rules', {}, totals(), title, ...steps, invitation, shares);
  return { view, bindings: { RuleLabel1, RuleLabel2, RuleStep1: steps[0]!, ...code } };
}

const ruleText = () => richText('label', '', { x: -206, width: 470, lines: 2, align: 'left' });

const step = (number: number, parts: readonly Part[]) =>
  listRow(
    number % 2 ? 'plain' : 'other',
    { x: LEFT, y: 108 - 84 * number, width: WIDTH, height: 76 },
    picture(
      'ui/round-gold',
      { x: -240, width: 44, height: 44 },
      text('button', String(number), { size: 24, color: color.onGold }),
    ),
    ...parts,
  ).node;

function invitationCode(ui: ReferearnMain) {
  const MyCode = richText('label', '', { x: -248, width: 340, lines: 1, align: 'left' });
  const SubmitInput = field(lang('REFER_CODE_HINT'), {
    x: -84,
    y: -44,
    width: 330,
    height: 64,
    kind: 'number',
  });
  const SubmitNode = group(
    'submit',
    { y: -44 },
    text('body', lang('REFER_INVITATION_CODE_1'), { y: 52, width: 500, lines: 1 }),
    text('label', lang('REFER_INVITATION_CODE_2'), { y: 14, width: 500, lines: 1, color: color.soft }),
    SubmitInput,
    button('teal', lang('REFER_SUBMIT_CODE_TITLE'), {
      x: 172,
      y: -44,
      width: 164,
      size: 20,
      taps: handler(ui, 'onSubmitClicked'),
    }),
  );
  const invitation = picture(
    'ui/well',
    { x: RIGHT, y: -32, width: WIDTH, height: 296 },
    group(
      'code',
      { y: 94 },
      MyCode,
      button('teal', lang('REFER_BTN_COPY'), {
        x: 184,
        width: 140,
        height: 54,
        taps: handler(ui, 'onCopyClicked'),
      }),
    ),
    SubmitNode,
  );
  return { invitation, MyCode, SubmitNode, SubmitInput };
}
