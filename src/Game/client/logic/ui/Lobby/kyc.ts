import { ports } from '#engine';
import * as Pairmark from '#src/Game/platform/Pairmark';
import { isOfAge } from '../../../global/isOfAge';
import { PopHelper } from '../../../global/PopHelper';
import type { LobbyView } from './LobbyView';

// The player's papers, which an outside service confirms. They stay on the phone.

interface Papers {
  readonly aadhaar: string;
  readonly pan: string;
  readonly name: string;
  /** MM-DD-YYYY */
  readonly birthday: string;
  readonly state: string;
}

const PAN = /^[A-Z]{5}\d{4}[A-Z]$/i;
const AADHAAR = /^\d{12}$/;
const BIRTHDAY = /^(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])-(19|20)\d{2}$/;
const PAN_HINT = 'Input Pan Card ID';
const WRONG_PAN = 'Pan Card ID input error!';
const WARNING =
  '\u00a0Warning:\u00a0Incorrect details may lead to disqualification or delay in processing your winnings. Please double-check before submitting. ';

/** What is wrong, in the order in which it is said. */
const FAULTS: readonly (readonly [string, (papers: Papers) => boolean])[] = [
  ['Please enter Aadhaar ID!', ({ aadhaar }) => !aadhaar],
  ['Please enter Pan Card ID!', ({ pan }) => !pan],
  ['Please enter Full name!', ({ name }) => !name],
  ['Please enter Date of birth!', ({ birthday }) => !birthday],
  ['Please enter state!', ({ state }) => !state],
  [WRONG_PAN, ({ pan }) => !PAN.test(pan)],
  ['Aadhaar ID input error!', ({ aadhaar }) => !AADHAAR.test(aadhaar)],
  ['Birthdate input error!', ({ birthday }) => !BIRTHDAY.test(birthday)],
];

/** Of the first tip. */
const BELOW = { x: 0, y: -80 };
const say = (text: string): void => PopHelper.Instance.showTips(text);

export function kycClick(this: LobbyView): void {
  this.kycLayer.active = true;
  const { vault } = ports();
  if (vault.get('kyc1') === null) return;
  for (const [i, field] of fieldsOf(this).entries()) field.text = vault.get(`kyc${i + 1}`);
}
export function closeKycClick(this: LobbyView): void {
  this.kycLayer.active = false;
}

/** Said as soon as the number has been typed. */
export function checkCardID(this: LobbyView): void {
  const field = this.editbox2;
  if (PAN.test(field.text)) return;
  field.text = PAN_HINT;
  say(WRONG_PAN);
}

/** Both checks are about the papers as they were at the tap; a later tap makes an earlier one void. */
export function confirm(this: LobbyView): void {
  const texts = fieldsOf(this).map((field) => field.text);
  const [aadhaar = '', pan = '', name = '', birthday = '', state = ''] = texts;
  const papers = { aadhaar, pan, name, birthday, state };
  const fault = FAULTS.find(([, isWrong]) => isWrong(papers));
  this.kycTry++;
  if (fault) {
    say(fault[0]);
    return;
  }
  const current = this.kycTry;
  const isLatest = () => this.isValid && this.kycTry === current;
  Pairmark.verifyAadhaar(aadhaar, (isKnown) => {
    if (!isLatest()) return;
    if (!isKnown) {
      say('Please enter a valid Aadhaar ID!');
      return;
    }
    Pairmark.verifyPan(pan, name, (isOwner) => {
      if (!isLatest()) return;
      if (!isOwner) {
        say('Please enter a valid Pan Card ID!');
        return;
      }
      for (const [i, text] of texts.entries()) ports().vault.set(`kyc${i + 1}`, text);
      say('Submitted successfully!');
      this.closeKycClick();
      if (!isOver18(birthday)) PopHelper.Instance.showTips(WARNING, undefined, BELOW);
    });
  });
}

const fieldsOf = (view: LobbyView) => [
  view.editbox1,
  view.editbox2,
  view.editbox3,
  view.editbox4,
  view.editbox5,
];

/** Today, for someone born on this day. */
export function isOver18(birthday: string): boolean {
  const [month = 0, day = 0, year = 0] = birthday.split('-').map(Number);
  return isOfAge(year, month, day);
}

/** The gateway's test page. */
export function onAddCashClick(this: LobbyView): void {
  Pairmark.open(1000);
}
