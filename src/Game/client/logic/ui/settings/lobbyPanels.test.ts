import { describe, expect, it, vi } from 'vitest';
import { type Component, type Node, Toggle } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { settings } from '#src/Game/client/model/lobbySet';
import { updateUser } from '#src/Game/client/model/user';
import { VIPProxy } from '#src/Game/client/model/VIPProxy';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { LobbySetting } from './LobbySetting';
import { UserSetting } from './UserSetting';

let lobby: EmptyLobby;
async function open<T extends Component>(path: string, type: abstract new () => T): Promise<T> {
  UIHelper.Instance.addMaskLayer(path);
  await settled();
  advance(0.3);
  return shown(lobby, type);
}
const opened = () => lobby.top.children.map(({ name }) => name).filter((name) => name !== 'Waiting');
const active = (nodes: Readonly<Record<string, Node>>) =>
  Object.keys(nodes).filter((name) => nodes[name]?.active);

describe('the settings of the lobby', () => {
  const openSettings = async (isCash = true) => {
    lobby = await emptyLobby({ isCash });
    AudioHelper.Instance.init();
    return open(UIPath.LobbySetting, LobbySetting);
  };
  const language = (panel: LobbySetting, name: string) => panel.LanguagePanel.child(name)!.get(Toggle)!;

  it('switch vibration by its own switch only', async () => {
    const panel = await openSettings();
    const { store } = lobby.device;
    expect([panel.Vibration.checked, store.get('Game_Audio_Vibration')]).toEqual([true, null]);
    for (const toggle of panel.SoundPanel.getAll(Toggle)) if (toggle !== panel.Vibration) tap(toggle.node);
    expect([settings.isPlayVibration, store.get('Game_Audio_Vibration')]).toEqual([true, 'true']);
    tap(panel.Vibration.node);
    expect([settings.isPlayVibration, store.get('Game_Audio_Vibration')]).toEqual([false, 'false']);
  });

  it('apply a new language once they have closed', async () => {
    const change = vi.spyOn(LanguageModel.prototype, 'changeLanguage').mockReturnValue();
    const panel = await openSettings();
    panel.onClickLanguage();
    expect([panel.SoundPanel.active, language(panel, 'en').checked]).toEqual([false, true]);
    tap(language(panel, 'hindi').node);
    panel.onCloseClicked();
    panel.onCloseClicked();
    expect([opened(), change.mock.calls]).toEqual([['LobbySetting'], []]);
    advance(0.3);
    expect([opened(), change.mock.calls]).toEqual([[], [['hindi']]]);

    (await openSettings()).onCloseClicked();
    advance(0.3);
    expect([opened(), change.mock.calls.length]).toEqual([[], 1]);
  });

  it('lead to pages of the operator only where money is played for', async () => {
    for (const isCash of [true, false]) {
      const panel = await openSettings(isCash);
      const { MainGuide, MainFeedBack, MainTerms, MainContact } = panel;
      expect(active({ MainGuide, MainFeedBack, MainTerms, MainContact }).length).toBe(isCash ? 4 : 0);
      panel.onPrivacyClicked();
      advance(0.3);
      expect([opened(), lobby.device.openedUrls.length]).toEqual([[], isCash ? 1 : 0]);
    }
  });

  it('log the player out', async () => {
    (await openSettings()).onClickLogOut();
    expect(lobby.device.store.get('isRelogin')).toBe('true');
  });
});

describe("the user's menu", () => {
  const openMenu = async (isCash: boolean, client_func_switch = 0) => {
    lobby = await emptyLobby({ isCash });
    updateUser({ vip_level: 2, vip_exp: 250, client_func_switch });
    return open(UIPath.UserSetting, UserSetting);
  };

  it.each([
    [false, 511, []],
    [true, 0, ['VIPNode', 'KYCNode']],
    [true, 128 + 256, ['VIPNode', 'KYCNode', 'ReferNode', 'VIPShopButton']],
  ])('shows what the account has (money: %s, switches: %i)', async (isCash, switches, expected) => {
    const { VIPNode, KYCNode, ReferNode, VIPShopButton } = await openMenu(isCash, switches);
    expect(active({ VIPNode, KYCNode, ReferNode, VIPShopButton })).toEqual(expected);
  });

  it.each([
    [[], ['', 0, '']],
    [
      [1, 2, 3],
      ['Add 50 to upgrade', 250 / 300, '250/300'],
    ],
    [
      [1, 2],
      ['', 1, 'MAX'],
    ],
  ])('shows how far the next level is, with the levels %j', async (levels, expected) => {
    const menu = await openMenu(true);
    VIPProxy.Instance.vipConfig = levels.map(
      (level) => new Common.VIPLevelConfig({ level, exp: 100 * level }),
    );
    menu.refreshVIP();
    const { VIPUpgrade, VIPExpProgress, VIPExp } = menu;
    expect([VIPUpgrade.text, VIPExpProgress.progress, VIPExp.text]).toEqual(expected);
  });

  it('closes, and then opens the chosen window once', async () => {
    const menu = await openMenu(true);
    menu.onChangeUserClicked();
    menu.onCloseClicked();
    expect(opened()).toEqual(['UserSetting']);
    advance(0.3);
    await settled();
    expect(opened()).toEqual(['UserInfo']);
  });
});
