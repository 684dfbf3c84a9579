import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { experienceOf } from '../console/experience';
import { sitePage } from '../paths';
import type { Player } from '../players';
import { bindInviter, referralOf } from '../referrals';
import { type Fields, number, text } from '../wire';
import { type Call, type Controller, Refusal } from '../world';

/** The code of every text message that would be sent to a phone. */
export const oneTimeCode = '123456';

/** Every switch of the client is on. */
const allFunctions = 0b1_1111_1111;

export const User: Controller = {
  guest_login: (call) => loginReply(logIn(call, `guest ${text(call.data.imei)}`)),

  phone_login(call) {
    const { data } = call;
    checkCode(data.code);
    const phone = checkPhone(data.phone);
    const player = logIn(call, `phone ${phone}`);
    player.phone = phone;
    return { ...loginReply(player), login_token: player.loginToken };
  },

  phone_token_login({ data, world }) {
    const player = world.players.findByLoginToken(text(data.login_token));
    if (!player) throw new Refusal(ErrorCode.USER_PHONE_TOKEN_ERROR);
    world.players.login(`phone ${player.phone}`);
    return { ...loginReply(player), login_token: player.loginToken };
  },

  open_platform_login(call) {
    const { data } = call;
    const player = logIn(call, `platform ${text(data.channel)} ${text(data.open_id)}`);
    if (player.logins === 1) {
      // later logins keep the name and the picture that the player has chosen
      player.name = text(data.name) || player.name;
      player.headUrl = text(data.head_url) || player.headUrl;
    }
    return loginReply(player);
  },

  get_verification_code({ data }) {
    checkPhone(data.phone);
    return { sms_type: number(data.sms_type), result: true };
  },

  check_verification_code({ data }) {
    checkCode(data.code);
    return { sms_type: number(data.sms_type), result: true };
  },

  check_exist: ({ player }) => ({ pn: player.phone, e: player.email }),

  bind_phone({ data, player, world }) {
    checkCode(data.cd);
    const phone = checkPhone(data.pn);
    const isFree = world.players.link(`phone ${phone}`, player, `phone ${player.phone}`);
    if (!isFree) throw new Refusal(ErrorCode.USER_PHONE_EXIST);
    player.phone = phone;
    return { r: true, pn: phone };
  },

  bind_email({ data, player }) {
    player.email = text(data.e);
    return { r: true, e: player.email };
  },

  bind_invite({ data, player, world }) {
    return { c: bindInviter(player, world.players.find(data.invite_uid)) ? 1 : 0 };
  },
  get_share_url: ({ origin }) => ({
    share_content: 'Play rummy with me at Morvelle!',
    share_url: sitePage(origin, 'share.html'),
  }),

  get_vip_info: ({ player }) => experienceOf(player),
};

/** Logs an account in. With its first login, the player becomes a friend of whoever sent the invitation. */
function logIn({ data, world }: Call, account: string): Player {
  const player = world.players.login(account);
  if (player.logins === 1) bindInviter(player, world.players.find(data.parent_uid));
  return player;
}

function loginReply(player: Player): Fields {
  return {
    account: player.name,
    uid: player.uid,
    name: player.name,
    token: player.token,
    is_first: player.logins === 1 ? 1 : 0,
    head_url: player.headUrl,
    is_binding: referralOf(player).inviter !== undefined,
    is_binding_open_platform: 0,
    guide_rtype: '',
    sort_coefficient: 2.5,
    update_reward: {},
    daily_reward: [],
    ...experienceOf(player),
    client_func_switch: allFunctions,
  };
}

function checkCode(code: unknown) {
  if (text(code) !== oneTimeCode) throw new Refusal(ErrorCode.USER_CODE_FAIL);
}

function checkPhone(phone: unknown): string {
  if (!/^\d{10}$/.test(text(phone))) throw new Refusal(ErrorCode.USER_PHONE_NOT_EXIST);
  return text(phone);
}
