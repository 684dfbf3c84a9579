import { after, type EditBox, type Milliseconds, ports } from '#engine';
import { say } from '#src/Game/client/global/say';
import * as Pairmark from '#src/Game/platform/Pairmark';
import { isOfAge } from '../../../global/isOfAge';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { user } from '../../../model/user';
import type { LobbyView } from './LobbyView';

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

/** What is wrong, by the text that says it, in this order. */
const FAULTS: readonly (readonly [string, (papers: Papers) => boolean])[] = [
  ['KYC_NO_AADHAAR', ({ aadhaar }) => !aadhaar],
  ['KYC_NO_PAN', ({ pan }) => !pan],
  ['KYC_NO_NAME', ({ name }) => !name],
  ['KYC_NO_BIRTHDAY', ({ birthday }) => !birthday],
  ['KYC_NO_STATE', ({ state }) => !state],
  ['KYC_WRONG_PAN', ({ pan }) => !PAN.test(pan)],
  ['KYC_WRONG_AADHAAR', ({ aadhaar }) => !AADHAAR.test(aadhaar)],
  ['KYC_WRONG_BIRTHDAY', ({ birthday }) => !BIRTHDAY.test(birthday)],
];

/** After that the player hears that nobody answers. */
const PATIENCE: Milliseconds = 15_000;
/** Of the first tip. */
const BELOW = { x: 0, y: -80 };

/** The player's papers, which an outside service confirms. They stay on the phone. */
export class KycForm {
  /** Counts the attempts to have them confirmed, and their ends. */
  private attempt = 0;

  constructor(private readonly view: LobbyView) {}

  private get fields(): readonly EditBox[] {
    const { editbox1, editbox2, editbox3, editbox4, editbox5 } = this.view;
    return [editbox1, editbox2, editbox3, editbox4, editbox5];
  }

  kycClick(): void {
    this.view.kycLayer.active = true;
    const { vault } = ports();
    if (vault.get(placeOf(0)) === null) return;
    for (const [i, field] of this.fields.entries()) field.text = vault.get(placeOf(i));
  }
  closeKycClick(): void {
    this.view.kycLayer.active = false;
  }

  /** Said as soon as the number has been typed. */
  checkCardID(): void {
    const field = this.view.editbox2;
    if (PAN.test(field.text)) return;
    field.text = LanguageModel.getString('KYC_INPUT_PAN');
    say('KYC_WRONG_PAN');
  }

  /** Both checks are about the papers as they were at the tap; a later tap makes an earlier one void. */
  confirm(): void {
    const texts = this.fields.map((field) => field.text);
    const [aadhaar = '', pan = '', name = '', birthday = '', state = ''] = texts;
    const papers = { aadhaar, pan, name, birthday, state };
    const fault = FAULTS.find(([, isWrong]) => isWrong(papers));
    const current = ++this.attempt;
    if (fault) {
      say(fault[0]);
      return;
    }
    const isLatest = () => this.view.isValid && this.attempt === current;
    after(PATIENCE, () => {
      if (isLatest() && this.view.kycLayer.active) say('NETWORK_CHECK');
    });
    Pairmark.verifyAadhaar(aadhaar, (isKnown) => {
      if (!isLatest()) return;
      if (!isKnown) {
        this.refuse('KYC_UNKNOWN_AADHAAR');
        return;
      }
      Pairmark.verifyPan(pan, name, (isOwner) => {
        if (!isLatest()) return;
        if (isOwner) this.keep(texts, birthday);
        else this.refuse('KYC_UNKNOWN_PAN');
      });
    });
  }

  private refuse(reason: string): void {
    this.attempt++;
    say(reason);
  }
  private keep(texts: readonly string[], birthday: string): void {
    this.attempt++;
    for (const [i, text] of texts.entries()) ports().vault.set(placeOf(i), text);
    say('KYC_SUBMITTED');
    this.closeKycClick();
    if (!isOver18(birthday))
      PopHelper.Instance.showTips(LanguageModel.getString('KYC_WARNING'), undefined, BELOW);
  }
}

/** Each player's own. */
const placeOf = (field: number): string => `kyc${field + 1}|${user.uid}`;

/** Today, for someone born on this day. */
export function isOver18(birthday: string): boolean {
  const [month = 0, day = 0, year = 0] = birthday.split('-').map(Number);
  return isOfAge(year, month, day);
}
