import { app, assets, type Label, type Node, ports, type Seconds, tween } from '#engine';
import type { Alert } from '#src/Game/client/component/pop/Alert';
import { PlatformEvent, ServerEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { tellOfNewVersion } from '#src/Game/client/global/newVersion';
import { openAddress } from '#src/Game/client/global/openAddress';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { serveBase } from '#src/Game/client/global/serveBase';
import * as NewVipModel from '#src/Game/client/logic/ui/NewVip/NewVipModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { UpdateModel } from '#src/Game/client/model/UpdateModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { installCallbacks } from '#src/Game/platform/installCallbacks';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { sendGetServerConfig } from './ShellProxy';

/** The scene of the offline games. */
const SHELL = 'First';
/** How long the phone may take to say where the app was installed from, and how long the bar then runs. */
const REFERRER_WAIT: Seconds = 2.5;
const BAR_TIME: Seconds = 0.5;
/** Texts that haven't come by then are asked for again. */
const LONGEST_LOAD: Seconds = 10;
const FULL_BAR = 1197;
/** Mobile country codes of India. */
const INDIA: readonly number[] = [404, 405, 406];

/** The start: fetches the configuration for this device and opens the online client, or the offline games. */
export class Entry extends Listener {
  UpDataNode!: Node;
  Loading!: Node;
  Bar!: Node;
  lab!: Label;

  /** The medium through which the app was installed, once the configuration has been asked for. */
  private medium: string | undefined;
  private hasTexts = false;
  /** Whether asking for the configuration has failed. The player is told as soon as there are texts. */
  private isUnanswered = false;
  /** The message that tells the player so. */
  private alert: Alert | undefined;

  protected override readonly events = {
    [PlatformEvent.PLATFORM_INSTALL_REFERRER]: this.onReferrer,
    [ServerEvent.SERVER_CONFIG]: this.onConfig,
  };
  protected override readonly messages = {
    [S2C.ERROR.ERROR_CODE]: this.onNothing,
  };

  override onLoad(): void {
    console.log('Native is init!');
    serveBase();
    installCallbacks();
    UpdateModel.Instance.Init();
    this.loadTexts();
    this.schedule(this.loadTexts, LONGEST_LOAD);
  }
  override start(): void {
    NewVipModel.addVipUpgradeEvent();
  }

  private readonly loadTexts = (): void => {
    ConfigHelper.Instance.loadAllConfig('config', undefined, () => this.onTexts());
  };
  private onTexts(): void {
    if (this.hasTexts || !this.isValid) return;
    this.hasTexts = true;
    this.unschedule(this.loadTexts);
    LanguageModel.Instance.Init();
    app.add('replaced', tellOfNewVersion);
    Platform.startConnectGooglePlay();
    const medium = ports().store.get('UTM_MEDIUM');
    if (medium) this.ask(medium);
    else this.scheduleOnce(() => this.runBar(), REFERRER_WAIT);
    this.onConfig();
    if (this.isUnanswered) this.onNothing();
  }

  private onReferrer({ detail }: BusEvent<{ readonly utm_medium: string }>): void {
    this.ask(detail?.utm_medium ?? '');
  }

  private runBar(): void {
    if (this.medium !== undefined) return;
    const { Loading, Bar, lab } = this;
    const begun = Bar.width;
    Loading.active = true;
    tween(Bar)
      .progress(BAR_TIME, (share) => {
        Bar.width = begun + (FULL_BAR - begun) * share;
        lab.text = `LOAD GAME RESOURCES ${Math.ceil(100 * share)}%`;
      })
      .call(() => {
        Loading.active = false;
        this.ask(ports().store.get('UTM_MEDIUM') ?? '');
      })
      .start();
  }

  /** Asks for the configuration as soon as the medium is known. Only the first call counts. */
  private ask(medium: string): void {
    if (this.medium !== undefined) return;
    this.medium = medium;
    this.send();
  }
  private send(): void {
    sendGetServerConfig(this.medium ?? '', () => this.onNothing());
  }

  private onNothing(): void {
    this.isUnanswered = true;
    if (!this.isValid || !this.hasTexts || this.alert?.isValid) return;
    const again = () => this.send();
    const options = {
      title: LanguageModel.getString('PROMPT_NOTICE'),
      content: LanguageModel.getString('START_NO_ANSWER'),
      rightTitle: LanguageModel.getString('PROMPT_RETRY'),
      rightCallFunc: again,
      cancelCallFunc: again,
    };
    PopHelper.Instance.showAlertAbove(options, (alert) => {
      this.alert = alert;
      if (!this.isUnanswered) alert.dismiss();
    });
  }

  /** Goes on once the configuration and the texts are there; either may come first. */
  private onConfig(): void {
    const { serverConfig: config } = UpdateModel.Instance;
    if (!config || !this.hasTexts) return;
    this.isUnanswered = false;
    if (this.alert?.isValid) this.alert.dismiss();
    NetHelper.Instance.HttpUrl = GlobalValue.getInstance().HttpServerUrl;
    if (!config.show) {
      this.pass();
      return;
    }
    PopHelper.Instance.hideWaiting();
    PopHelper.Instance.showAlert({
      title: LanguageModel.getString('MOR_CFU'),
      content: config.tips ?? '',
      isBanCancel: true,
      rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      rightNotHideAlert: true,
      rightCallFunc: () => void openAddress(config.url ?? ''),
      ...(!config.force && {
        leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
        leftCallFunc: () => this.pass(),
      }),
    });
  }

  private pass(): void {
    if (GlobalValue.getInstance().func_level !== 0 && isAdmitted()) {
      this.UpDataNode.active = true;
      this.destroy();
    } else assets.openScene(SHELL);
  }
}

function isAdmitted(): boolean {
  const isListed = UpdateModel.Instance.serverConfig?.in_white_list;
  return !GameConfig.CheckMCC || Boolean(isListed) || INDIA.includes(Platform.getNetworkOperatorMCC());
}
