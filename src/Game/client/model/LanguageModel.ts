import { assets, bindings, ports, scenes } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { replaceAll, replaceString } from '../../fromework/global/TStr';
import { ConfigHelper, type ConfigTable } from '../../fromework/helper/ConfigHelper';
import { GlobalValue } from '../../Script/global/GlobalValue';
import * as Const from '../global/enum/game/Const';

/** The languages, by the name of their column in the text tables. */
export const LanguageType = { en: 'en', hindi: 'hindi' } as const;
export type LanguageType = (typeof LanguageType)[keyof typeof LanguageType];

const storeKey = 'LanguageType';

/** The values for a text's placeholders, by name. */
export type Gaps = Readonly<Record<string, string | number | boolean | null | undefined>>;

/** Puts the texts of the money mode and the player's language under "Language", where labels watch them. */
export class LanguageModel {
  static get Instance(): LanguageModel {
    return single(LanguageModel);
  }

  private language: LanguageType = LanguageType.en;

  /** The text, with the money symbol and `values` filled in; '' if there is no text with this id. */
  static getString(id: string, values: Gaps = {}): string {
    const text = replaceAll(
      bindings.text(`Language.${id}`),
      '%{money}',
      bindings.text('Language.MoneySymbol'),
    );
    return replaceString(text, values);
  }

  Init(): void {
    this.language = isInHindi() ? LanguageType.hindi : LanguageType.en;
    const { isCashGame } = GlobalValue.getInstance();
    const MoneySymbol = isCashGame ? Const.MoneySymbol : Const.FailMoneySymbol;
    bindings.add('Language', { ...this.texts(), MoneySymbol });
  }

  getLanguageConfig(): ConfigTable | null {
    return ConfigHelper.Instance.getConfig(GlobalValue.getInstance().isCashGame ? 'language' : 'languagearr');
  }

  getCurLanguage(): LanguageType {
    return this.language;
  }

  changeLanguage(language: LanguageType): void {
    if (language === this.language) return;
    this.language = language;
    for (const [id, text] of Object.entries(this.texts())) bindings.set(`Language.${id}`, text);
    ports().store.set(storeKey, JSON.stringify(language));
    const { current } = scenes;
    // texts laid out before the Hindi font is here have wrong sizes, so the lobby reopens, unless it was left
    void ports()
      .text.loadHindi()
      .then(() => scenes.current === current && assets.openScene(Const.Scene.Lobby));
  }

  /** Texts without a translation are in English. */
  private texts(): Record<string, string> {
    const rows = [...(this.getLanguageConfig() ?? [])];
    return Object.fromEntries(rows.map(([id, row]) => [id, String(row[this.language] ?? row.en ?? '')]));
  }
}

/** Whether the player last chose Hindi. */
export const isInHindi = (): boolean => ports().store.get(storeKey) === JSON.stringify(LanguageType.hindi);
