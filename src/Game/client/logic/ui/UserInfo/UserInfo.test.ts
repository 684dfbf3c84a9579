import { beforeEach, describe, expect, it, vi } from 'vitest';
import { node } from '#engine';
import { BindAlert } from '#src/Game/client/component/pop/BindAlert';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { pickPicture } from '#src/Game/client/global/pickedPicture';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { Play } from '#src/Game/client/model/Play';
import { updateUser, user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { HeadChange } from './HeadChange';
import { HeadChangeItem } from './HeadChangeItem';
import { UserInfo } from './UserInfo';

const onPhone = { system: 'android', native: { call: () => '', callbacks: new Map() } } as const;
let lobby: EmptyLobby;
let info: UserInfo;

async function open(openType = 0, options = {}): Promise<void> {
  lobby = await emptyLobby(options);
  WalletProxy.Instance.Init();
  PhoneProxy.Instance.Init();
  updateUser({ uid: 7, name: 'Asha', headUrl: '3' });
  updateWallet({ userPhone: 0 });
  UIHelper.Instance.addMaskLayer(UIPath.UserInfo);
  await settled();
  info = shown(lobby, UserInfo);
  info.InitView(openType);
  advance(0.2);
}
const asked = (name: string) => {
  const found = lobby.device.http.sent.findLast(({ url }) => url.includes(name));
  return found && JSON.parse(found.request.body ?? '{}');
};
const applied = () => asked('apply') && [asked('apply').name, asked('apply').head_pic];
const answer = (message: string, data: object) => EventHelper.Instance.Net.emit(`S2C_User_${message}`, data);

describe('name and picture', () => {
  it('changes the name at once, and tells the service only of a new one', async () => {
    await open();
    for (const name of ['', '  ', 'Asha']) {
      info.NameInput.text = name;
      info.onChangeNameClicked();
    }
    expect([applied(), lobby.tips]).toEqual([undefined, Array(2).fill('Name cannot be empty')]);
    info.NameInput.text = 'Meera';
    info.onChangeNameClicked();
    expect([user.name, applied()]).toEqual(['Meera', ['Meera', '']]);
  });

  it.each([
    ['', 'head_portrait1', 0, null],
    ['12', 'head_portrait12', 12, null],
    ['http://a.in', 'head_portrait1', 0, null],
    ['http://a.in/', 'http://a.in/', 3, 'ellipse'],
  ])('shows the picture "%s"', async (headUrl, path, index, clip) => {
    await open();
    updateUser({ headUrl });
    await settled();
    expect([info.UserHeadImage.path.replace(/.*Head\//, ''), Play.head_index]).toEqual([path, index]);
    expect(info.UserHeadImage.node.clip).toBe(clip);
  });

  it('sends a picture from the phone, once there is one, and shows its middle', async () => {
    await open(0, onPhone);
    lobby.device.files.write('a.jpg', new Uint8Array([1, 2, 3]));
    info.showSelectImage();
    info.onCameraClicked();
    EventHelper.Instance.Global.emit('PLATFORM_TAKE_PHOTO_COMPLETED', '');
    expect([info.SelectPanel.active, applied()]).toEqual([false, undefined]);
    EventHelper.Instance.Global.emit('PLATFORM_TAKE_PHOTO_COMPLETED', 'bill.pdf');
    expect([applied(), lobby.tips]).toEqual([undefined, [expect.stringContaining('cannot be opened')]]);
    EventHelper.Instance.Global.emit('PLATFORM_TAKE_PHOTO_COMPLETED', 'a.jpg');
    expect(applied()).toEqual(['', 'data:image/png;base64,AQID']);
    // this picture is of a card, for a window above the profile
    lobby.device.files.write('b.jpg', new Uint8Array([4]));
    info.onCalleryClicked();
    pickPicture('album', 'card');
    EventHelper.Instance.Global.emit('PLATFORM_PICK_ALBUM_COMPLETED', 'b.jpg');
    expect(applied()).toEqual(['', 'data:image/png;base64,AQID']);
    lobby.device.pictures.load = async () => ({ width: 400, height: 200 });
    lobby.device.http.last('apply').reply({ code: 1, data: { header_url: 'https://pictures/7.png' } });
    await settled();
    expect(info.UserHeadImage.frame).toMatchObject({
      path: 'https://pictures/7.png',
      cut: { x: 100, y: 0, width: 200, height: 200 },
    });
  });

  it('reports a picture that could not be sent, and does not send it again', async () => {
    await open();
    WalletProxy.Instance.sendUserApply('', 'data:image/png;base64,AQID');
    const { http } = lobby.device;
    http.last('apply').fail();
    advance(60);
    const sent = http.sent.filter(({ url }) => url.includes('apply'));
    expect([sent.length, lobby.tips]).toEqual([1, ['Submission failed']]);
  });
  it('sends a name again until it has arrived, and always the latest one', async () => {
    await open();
    const { http } = lobby.device;
    const { Instance } = WalletProxy;
    Instance.sendUserApply('Meeraa');
    http.last('apply').fail();
    Instance.sendUserApply('Meera');
    http.last('apply').reply({ code: 1 });
    expect(applied()).toEqual(['Meera', '']);
    http.last('apply').reply({ code: 1 });
    expect(lobby.tips).toEqual(['Modified successfully', 'Modified successfully']);
  });
  it('sends a picture only once, as a second attempt could undo a later one', async () => {
    await open();
    const { http } = lobby.device;
    WalletProxy.Instance.sendUserApply('', 5);
    http.last('apply').fail();
    WalletProxy.Instance.sendUserApply('', 'data:image/png;base64,AQID');
    http.last('apply').reply({ code: 1 });
    advance(60);
    expect(http.sent.filter(({ url }) => url.includes('apply'))).toHaveLength(2);
  });
});

describe('the phone number', () => {
  const look = () => [info.PhoneInfoNode, info.PhoneInputNode].map(({ active }) => active);
  const resend = () => (info.SendOTPButton.interactable ? 'open' : info.Time.text);

  it('is bound with the code that was sent to it, even if another number has been typed since', async () => {
    await open(1);
    expect(look()).toEqual([false, true]);
    info.PhoneInput.string = '987654321';
    info.onSendOTpClicked();
    info.onSaveClicked();
    expect(lobby.tips).toEqual([
      'Please enter a valid phone number',
      'Please enter a valid verification code',
    ]);

    info.PhoneInput.string = '9876543210';
    info.onSendOTpClicked();
    answer('get_verification_code', { sms_type: 1, result: true });
    expect(resend()).toBe('60');
    info.PhoneInput.string = '1111111111';
    info.OTPInput.string = '123456';
    for (let taps = 0; taps < 3; taps++) tap(info.SaveButton.node);
    expect(lobby.sent).toEqual([
      ['User.bind_phone', expect.objectContaining({ pn: '9876543210', ac: 91, cd: '123456' })],
    ]);
    answer('bind_phone', { r: false });
    expect(look()).toEqual([false, true]);

    // a player who came to withdraw is led on to the withdrawal
    answer('bind_phone', { r: true, pn: '9876543210' });
    expect([look(), info.PhoneNumber.text]).toEqual([[true, false], 'Your phone: 9876543210']);
    advance(0.2);
    expect(info.isValid).toBe(false);
  });

  it.each([
    ['a wrong code', ErrorCode.USER_CODE_FAIL, ['9876543210', '']],
    ["another player's number, with its code", ErrorCode.USER_PHONE_EXIST, ['', '']],
    ['nothing if the service is busy', ErrorCode.SERVER_BUSY, ['9876543210', '123456']],
  ])('clears %s, and can be bound again', async (_, c, left) => {
    await open();
    info.PhoneInput.string = '9876543210';
    info.onSendOTpClicked();
    info.OTPInput.string = '123456';
    tap(info.SaveButton.node);
    EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c });
    expect([info.PhoneInput.string, info.OTPInput.string]).toEqual(left);
    // the service has said why, and no other tip covers that
    advance(0.2);
    tap(info.SaveButton.node);
    expect([lobby.tips, lobby.sent.length]).toEqual([[], 1]);
    advance(0.5);
    expect(info.SaveButton.interactable).toBe(true);
  });

  it('leaves the profile open if it was bound there, or returns to the open withdrawal', async () => {
    await open();
    answer('bind_phone', { r: true, pn: '9876543210' });
    advance(0.2);
    expect(info.isValid).toBe(true);
    lobby.ui.add(node('WalletWithdraw'));
    info.InitView(1);
    answer('bind_phone', { r: true, pn: '9876543210' });
    advance(0.2);
    expect([info.isValid, lobby.ui.children.length]).toEqual([false, 1]);
  });

  it('waits a minute for the next code to the same number, even if the profile is reopened', async () => {
    await open();
    info.PhoneInput.string = '9876543210';
    info.onSendOTpClicked();
    advance(20);
    info.InitView();
    expect(resend()).toBe('40');
    advance(38.5);
    expect(resend()).toBe('2');
    for (const [number, state] of [
      ['9876543211', 'open'],
      ['9876543210', '1'],
    ] as const) {
      info.PhoneInput.string = number;
      info.PhoneInput.hideEditor();
      expect(resend()).toBe(state);
    }
    advance(2);
    expect(resend()).toBe('open');
  });

  it('can be changed only with a code that goes to the old one', async () => {
    await open();
    updateWallet({ userPhone: 9876543210 });
    info.refreshPhone();
    info.PhoneInput.string = '9876543210';
    const check = vi.spyOn(PhoneProxy.Instance, 'sendCheckVerificationCode');
    info.onEditClicked();
    await settled();
    const alert = shown(lobby, BindAlert);
    alert.CodeInput.string = '654321';
    alert.onSubmitClicked();
    advance(0.2);
    expect(check).toHaveBeenCalledWith(4, '9876543210', '654321');
    answer('check_verification_code', { sms_type: 2, result: true });
    answer('check_verification_code', { sms_type: 4, result: false });
    expect([look(), lobby.tips.at(-1)]).toEqual([
      [true, false],
      expect.stringMatching('Invalid verification code'),
    ]);
    answer('check_verification_code', { sms_type: 4, result: true });
    expect([look(), info.PhoneInput.string]).toEqual([[false, true], '']);
  });
});

describe('the built-in pictures', () => {
  let picker: HeadChange;
  const cells = () => picker.itemLay.getAll(HeadChangeItem);
  const marked = (mark: 'Choose' | 'Using') => cells().findIndex((cell) => cell[mark].active) + 1;

  beforeEach(async () => {
    await open();
    updateUser({ headUrl: '9' });
    UIHelper.Instance.addMaskLayer(UIPath.HallHeadChange);
    await settled();
    advance(0.1);
    picker = shown(lobby, HeadChange);
  });

  it('start at the one in use, which changes when the player saves a choice', () => {
    expect([marked('Using'), marked('Choose'), picker.HeadScrollView.offset.y > 0]).toEqual([9, 9, true]);
    tap(cells()[10]!.node);
    advance(0.1);
    expect([marked('Using'), marked('Choose')]).toEqual([9, 11]);
    tap(cells()[10]!.node);
    expect(marked('Choose')).toBe(0);
    picker.onClickeSave();
    expect([Play.head_index, applied(), picker.isValid]).toEqual([11, ['', 11], false]);
  });
});
