import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PlatformEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { type AlertOptions, PopHelper } from '#src/Game/client/global/PopHelper';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { BindAlert } from '../../component/pop/BindAlert';
import { calling } from '../../global/calling';
import { WalletKYC } from './WalletKYC';
import { WalletSelectImg } from './WalletSelectImg';

let lobby: EmptyLobby;
let screen: WalletKYC;
const alerts: AlertOptions[] = [];

async function open(options = {}): Promise<void> {
  lobby = await emptyLobby(options);
  WalletProxy.Instance.Init();
  PhoneProxy.Instance.Init();
  UIHelper.Instance.addMaskLayer(UIPath.WalletKYC, calling<WalletKYC>('InitView'));
  await settled();
  screen = shown(lobby, WalletKYC);
}
const answer = (message: string, data: object) => EventHelper.Instance.Net.emit(`S2C_User_${message}`, data);

beforeEach(async () => {
  alerts.length = 0;
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation((options) => void alerts.push(options));
  updateWallet({ userPhone: 0, userEmail: '' });
});

async function typeCode(code: string): Promise<void> {
  await settled();
  const alert = shown(lobby, BindAlert);
  alert.CodeInput.string = code;
  alert.onSubmitClicked();
  advance(0.2);
}

const sent = (name: string) => lobby.sent.filter(([message]) => message === name).map(([, data]) => data);

it('binds a phone and an e-mail address, and releases the phone with a code sent to it', async () => {
  await open();
  const { Mobile } = screen;
  const look = () => [Mobile.Phone, Mobile.Email].map(({ bound, value }) => bound.active && value.text);
  for (const number of ['0987654321', '98765432101']) {
    Mobile.MobileInput.string = number;
    Mobile.onMobileConfirmClicked();
  }
  Mobile.EmailInput.text = 'asha@mail';
  Mobile.onEmailComfirmClicked();
  expect(lobby.tips).toEqual([
    'Please enter a valid phone number',
    'Please enter a valid phone number',
    'Please enter a valid e-mail address',
  ]);

  Mobile.MobileInput.string = '9876543210';
  Mobile.onMobileConfirmClicked();
  await typeCode('012345');
  expect(sent('User.bind_phone')).toMatchObject([{ pn: '9876543210', ac: 91, cd: '012345' }]);
  answer('bind_phone', { r: false });
  expect([look(), alerts.length]).toEqual([[false, false], 1]);
  EventHelper.Instance.Net.emit('S2C_System_err', { c: 18 });
  expect(Mobile.MobileInput.string).toBe('');
  answer('bind_phone', { r: true, pn: '9876543210' });
  answer('bind_email', { r: true, e: 'asha@mail.in' });
  expect(look()).toEqual(['9876543210', 'asha@mail.in']);

  Mobile.onMobileChangeClicked();
  await typeCode('111111');
  answer('check_verification_code', { sms_type: 4, result: false });
  expect(look()[0]).toBe('9876543210');
  answer('check_verification_code', { sms_type: 4, result: true });
  expect(look()[0]).toBe(false);
});

describe('the identity form', () => {
  const asked = (action: string) => lobby.device.http.last(`https://wallet/${action}`);
  const orders = () => lobby.device.http.sent.filter(({ url }) => url.endsWith('/kyc'));
  const panel = () => {
    const { UnKYC, Success, Rejected, Waitting } = screen.Document;
    return [UnKYC, Success, Rejected, Waitting].findIndex(({ active }) => active);
  };
  const good = { name: 'Asha', number: '123456789012', born: '15012008', state: 'goa' };

  async function fill(entries: Partial<typeof good> = {}, options = {}): Promise<void> {
    await open(options);
    updateWallet({ userPhone: 9876543210, userEmail: 'asha@mail.in' });
    screen.onToggleDocClicked();
    asked('kycRes').reply({ code: 1005 });
    const { Document: form } = screen;
    const { name, number, born, state } = { ...good, ...entries };
    form.NameInput.text = name;
    form.NumberInput.string = number;
    form.DateInput.text = born;
    form.onDateInput();
    if (state) tell(WalletEvent.STATE_DROP_SELECT, state);
  }

  it('is not shown while a busy service cannot say whether it has one', async () => {
    await open();
    screen.onToggleDocClicked();
    asked('kycRes').reply({ code: 507 });
    expect(panel()).toBe(-1);
    advance(6);
    asked('kycRes').reply({ code: 1 });
    expect(panel()).toBe(1);
  });

  it.each([
    [{ name: '' }, 'Name cannot be empty'],
    [{ number: '12345678901' }, 'Please enter a valid Aadhaar Card number'],
    [{ born: '150120' }, /^Please enter a valid date of birth/],
    [{ born: '16012008' }, 'Players under 18 years are not allowed to verify KYC.'],
    [{ state: '' }, 'Please select a state'],
    [{ state: 'assam' }, /^Players in this area/],
  ])('is not sent with %o', async (entries, tip) => {
    await fill(entries);
    screen.Document.onSubmitClicked();
    expect([lobby.tips.at(-1), orders().length]).toEqual([expect.stringMatching(tip), 0]);
  });

  it('is sent once, stays filled if it is refused, and is replaced by the review if accepted', async () => {
    await fill();
    const { SubmitButton } = screen.Document;
    for (let taps = 0; taps < 3; taps++) {
      tap(SubmitButton.node);
      advance(9);
    }
    expect(orders().map(({ request }) => JSON.parse(request.body ?? ''))).toMatchObject([
      { type: 1, name: 'Asha', card_num: '123456789012', date_of_birth: '15/01/2008', address: 'goa' },
    ]);
    asked('kyc').reply({ code: 1009 });
    expect([alerts.at(-1)?.content, panel()]).toEqual(['Document number validation failed.', 0]);
    tap(SubmitButton.node);
    asked('kyc').reply({ code: 1 });
    expect([orders().length, panel()]).toEqual([2, 3]);
  });

  it('is not sent again by itself after a lost answer, but gives way to the review if it has arrived', async () => {
    await fill();
    const { SubmitButton } = screen.Document;
    for (const [taps, code, at] of [
      [1, 1005, 0],
      [2, 1006, 3],
    ] as const) {
      tap(SubmitButton.node);
      asked('kyc').fail();
      asked('kycRes').reply({ code });
      advance(60);
      expect([orders().length, SubmitButton.interactable, panel()]).toEqual([taps, true, at]);
    }
    expect(alerts.map(({ content }) => content)).toEqual(['Submission failed', 'Submission failed']);
  });

  it('shows an earlier refusal, and then stays filled until a new form has arrived', async () => {
    await fill();
    const { Document: form } = screen;
    const query = (code: number) => {
      asked('kycRes').reply({ code });
      return panel();
    };
    // an earlier form was refused while the page was closed
    screen.onToggleDocClicked();
    expect(query(1008)).toBe(2);
    form.onRejectedClicked();
    form.NumberInput.string = good.number;
    const submit = () => {
      tap(form.SubmitButton.node);
      asked('kyc').fail();
    };
    submit();
    expect([query(1008), form.NumberInput.string]).toEqual([0, good.number]);
    submit();
    expect(query(1006)).toBe(3);
    screen.onToggleDocClicked();
    expect(query(1008)).toBe(2);
  });

  it('needs a photo of each side on a phone', async () => {
    await fill({}, { system: 'android', native: { call: () => '', callbacks: new Map() } });
    const { Document: form } = screen;
    lobby.device.files.write('a.jpg', new Uint8Array([1, 2, 3]));
    const photograph = async (path: string) => {
      await settled();
      shown(lobby, WalletSelectImg).onPhotographClicked();
      tell(PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED, path);
    };
    form.onFrontSideClicked();
    await photograph('a.jpg');
    form.onBackSideClicked();
    await photograph('');
    form.onSubmitClicked();
    expect([orders().length, lobby.tips]).toEqual([0, ['Please upload a photo of your document.']]);
    form.onBackSideClicked();
    await photograph('a.jpg');
    form.onSubmitClicked();
    expect(JSON.parse(orders()[0]?.request.body ?? '').pic_f).toBe('data:image/png;base64,AQID');
  });

  it('leads back to the phone and e-mail address if one of them is missing', async () => {
    await fill();
    updateWallet({ userEmail: '' });
    screen.Document.onSubmitClicked();
    alerts[0]?.cancelCallFunc?.();
    expect([screen.Mobile.node.active, orders().length]).toEqual([true, 0]);
  });
});
