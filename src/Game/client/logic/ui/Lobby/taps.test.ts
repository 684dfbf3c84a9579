import { it, vi } from 'vitest';
import { type Node, scenes } from '#engine';
import { MemoryFiles } from '#src/engine/memoryFiles';
import { endRun } from '#src/engine/restart';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { startWithService } from '#src/headless/service';
import { advance, settled, tap, until } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';
import { BundleConfig } from '../../../global/enum/game/Const';
import { restartGame } from '../../../global/restartGame';
import { LoginScene } from '../../LoginScene';
import { returnToLobby } from '../../leaveTable';
import { LobbyView } from './LobbyView';

/** What each button opens. */
const WINDOWS: Readonly<Record<string, string>> = {
  VIPButton: 'NewVip',
  NewPlayerGiftButton: 'NewPlayerGift',
  SigninButton: 'Signin',
  TurnTableButton: 'TurnTable',
  SevenDaysTaskButton: 'SevenDaysTask',
  WeekTaskButton: 'DailyWeekTask',
  LoseBackButton: 'CashBackLose',
  ReferButton: 'ReferAndEarn',
  TheCharits: 'RankingContest',
  UserHead: 'UserInfo',
  AddCash: 'NewShop',
  DetailsButton: 'WalletRecent',
  EMailButton: 'MailUI',
  MoreButton: 'LobbySetting',
};

it('opens the window of each lobby button after a first start, a restart and a return', async () => {
  endRun();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  const phone = new Phone({
    system: 'android',
    files: new MemoryFiles(),
    id: 'phone-1',
    referrer: 'organic',
  });
  const served = await startWithService({ native: phone });
  await until(() => scenes.current.name === 'Login');
  advance(0.1);
  const login = scenes.current.getBelow(LoginScene);
  if (!login) throw new Error('no login scene');
  tap(login.AgreementToggle.node);
  tap(login.GuestButton);
  await tapAll();

  restartGame();
  await until(() => scenes.current.name === 'Entry');
  await tapAll();

  const { current } = scenes;
  returnToLobby();
  await until(() => scenes.current !== current);
  await tapAll();
  await served.close();
}, 60_000);

async function tapAll(): Promise<void> {
  await until(() => {
    const buttons = scenes.current.getBelow(LobbyView)?.node.names();
    return Object.keys(WINDOWS).every((name) => buttons?.get(name)?.running);
  });
  // otherwise the first tap would only fetch the bundle
  for (const bundle of Object.values(BundleConfig)) ResLoader.of(bundle).loadBundleName(bundle, () => {});
  await settled();
  for (const [name, window] of Object.entries(WINDOWS)) {
    closeAll();
    tap(scenes.stage.names().get(name)!);
    await until(() => windows().some((open) => open.name === window)).catch(() => {
      throw new Error(`${name} opens ${windows().map((w) => w.name)}`);
    });
  }
}

const windows = (): Node[] => {
  const names = scenes.current.names();
  const layers = ['UILayer', 'TopLayer'].flatMap((layer) => names.get(layer)?.children ?? []);
  return layers.filter(({ name }) => name !== 'LobbyView');
};
function closeAll(): void {
  for (const node of windows()) {
    UIHelper.Instance.removeMaskLayer(node);
    UIHelper.Instance.removeLayer(node);
  }
}
