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

/** Text ids of the possible faults, with their checks. The player is told the first one that applies. */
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

/** If there is no answer by then, the player is told to check the network. */
const PATIENCE: Milliseconds = 15_000;
/** The place of the second tip, below the first. */
const BELOW = { x: 0, y: -80 };

/** The form for the player's identity papers. An outside service confirms them; the phone stores them. */
export class KycForm {
  /** Goes up as an attempt begins and as it ends, so that answers to an earlier one can be ignored. */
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

  /** Checks the PAN as soon as it has been typed. */
  checkCardID(): void {
    const field = this.view.editbox2;
    if (PAN.test(field.text)) return;
    field.text = LanguageModel.getString('KYC_INPUT_PAN');
    say('KYC_WRONG_PAN');
  }

  /** Has the papers confirmed as they are at the tap. A later tap makes the earlier attempt void. */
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

/** The key under which a field is stored, for this player only. */
const placeOf = (field: number): string => `kyc${field + 1}|${user.uid}`;

/** Whether someone born on this day, MM-DD-YYYY, is at least 18 today. */
export function isOver18(birthday: string): boolean {
  const [month = 0, day = 0, year = 0] = birthday.split('-').map(Number);
  return isOfAge(year, month, day);
}
