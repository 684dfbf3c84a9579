import { type ClipPlayer, type Node, ports, Toggle } from '#engine';
import { logOut } from '#src/Game/client/global/restartGame';
import { say } from '#src/Game/client/global/say';
import { LanguageModel, LanguageType } from '#src/Game/client/model/LanguageModel';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { openService } from '../../Wallet/opening';
import { SoundSettings } from './SoundSettings';

/** The lobby's settings, in a panel that comes from the right. */
export class LobbySetting extends SoundSettings {
  Layout!: ClipPlayer;
  /** Darkens what lies below. */
  bg!: ClipPlayer;
  MainPanel!: Node;
  SoundPanel!: Node;
  /** Its toggles are named after the languages. */
  LanguagePanel!: Node;
  MainGuide!: Node;
  MainFeedBack!: Node;
  /** Lead to the operator's pages. */
  MainTerms!: Node;
  MainContact!: Node;

  /** Takes effect when the panel closes. */
  private _selectLang: LanguageType | undefined;

  override onLoad(): void {
    const { isCashGame } = GlobalValue.getInstance();
    for (const entry of [this.MainGuide, this.MainFeedBack, this.MainTerms, this.MainContact]) {
      entry.active = isCashGame;
    }
  }
  override start(): void {
    super.start();
    const current = this.LanguagePanel.child(LanguageModel.Instance.getCurLanguage())?.get(Toggle);
    if (current) current.checked = true;
    this.MainPanel.active = true;
    this.onClickSound();
    this.slide('SettingRightIn');
  }

  onClickSound(): void {
    this.SoundPanel.active = true;
    this.LanguagePanel.active = false;
  }
  onClickLanguage(): void {
    this.SoundPanel.active = false;
    this.LanguagePanel.active = true;
  }
  onLanguageToggle(_: Toggle, language: string): void {
    this._selectLang = Object.values(LanguageType).find((known) => known === language);
  }

  onGuildClicked(): void {
    say('PROMPT_COME');
  }
  onFeedbackClicked(): void {
    openService();
  }
  onPrivacyClicked(): void {
    this.leaveTo(GameConfig.PrivatePolicyUrl);
  }
  onContactUsClicked(): void {
    this.leaveTo(GameConfig.ContactUsUrl);
  }

  onClickLogOut(): void {
    logOut();
  }

  onCloseClicked(): void {
    this.slide('SettingRightOut', () => {
      UIHelper.Instance.removeMaskLayer(this.node);
      if (this._selectLang) LanguageModel.Instance.changeLanguage(this._selectLang);
    });
  }

  private leaveTo(address: string): void {
    this.onCloseClicked();
    if (GlobalValue.getInstance().isCashGame) ports().openUrl(address);
  }

  /** Does nothing while the panel is still sliding. */
  private slide(clip: 'SettingRightIn' | 'SettingRightOut', done = () => {}): void {
    if (this.Layout.isPlaying) return;
    this.bg.play(`${clip}_bg`);
    this.Layout.play(clip, done);
  }
}
