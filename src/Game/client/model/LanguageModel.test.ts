import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets, bindings } from '#engine';
import { settled, show, useHeadless } from '#src/headless/testing';
import { ConfigHelper } from '../../fromework/helper/ConfigHelper';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LanguageModel, LanguageType } from './LanguageModel';

const { getString } = LanguageModel;

async function start(isCashGame: boolean) {
  GlobalValue.getInstance().isCashGame = isCashGame;
  ConfigHelper.Instance.loadAllConfig('config');
  await settled();
  LanguageModel.Instance.Init();
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});

afterEach(() => {
  GlobalValue.getInstance().isCashGame = false;
  vi.restoreAllMocks();
});

test('each money mode has its own texts and symbol', async () => {
  await start(false);
  expect(getString('COMPOSITE_BET_MAX')).toBe('Max Gold %{num}');
  expect(getString('DE_BONUS')).toBe('Gold');
  expect(getString('OTP_TIPS_SEND')).toBe('');

  await start(true);
  expect(getString('COMPOSITE_BET_MAX')).toBe('Max ₹%{num}');
  expect(getString('DE_BONUS')).toBe('Bonus');
  expect(getString('OTP_TIPS_SEND')).toBe('Verification code sent');
});

test('a change of language reaches the labels, reopens the lobby and is kept', async () => {
  const { store } = useHeadless();
  const openScene = vi.spyOn(assets, 'openScene').mockReturnValue();
  await start(false);
  const shown: unknown[] = [];
  bindings.watch('Language.TABLE_BTN_YES', ({ value }) => shown.push(value));

  LanguageModel.Instance.changeLanguage(LanguageType.en);
  expect([openScene.mock.calls, store.get('LanguageType')]).toEqual([[], null]);

  LanguageModel.Instance.changeLanguage(LanguageType.hindi);
  await settled();
  expect([shown, openScene.mock.calls]).toEqual([['हाँ'], [['Lobby']]]);

  expect([store.get('LanguageType'), getString('TABLE_BTN_NO')]).toEqual(['"hindi"', 'नहीं']);
  store.set('LanguageType', '"en"');
  LanguageModel.Instance.Init();
  expect([LanguageModel.Instance.getCurLanguage(), getString('TABLE_BTN_NO')]).toEqual(['en', 'No']);
});

test('a change of language does not leave a table that opens before the font has loaded', async () => {
  useHeadless();
  const openScene = vi.spyOn(assets, 'openScene').mockReturnValue();
  await start(false);
  LanguageModel.Instance.changeLanguage(LanguageType.hindi);
  show();
  await settled();
  expect(openScene).not.toHaveBeenCalled();
});

test('a text without a translation is in English', () => {
  const rows = new Map([['TABLE_BTN_YES', { id: 'TABLE_BTN_YES', en: 'Yes' }]]);
  vi.spyOn(LanguageModel.prototype, 'getLanguageConfig').mockReturnValue(rows);
  useHeadless().store.set('LanguageType', '"hindi"');
  LanguageModel.Instance.Init();
  expect(getString('TABLE_BTN_YES')).toBe('Yes');
});

test.each([true, false])('both languages fill in the same values (cash: %s)', async (isCashGame) => {
  await start(isCashGame);
  const blanks = (text: unknown) =>
    String(text)
      .match(/%\{\w+\}/g)
      ?.sort() ?? [];
  const different = [...(LanguageModel.Instance.getLanguageConfig()?.values() ?? [])]
    .filter(({ en, hindi = en }) => hindi !== '₹' && String(blanks(en)) !== String(blanks(hindi)))
    .map(({ id }) => id);
  expect(different).toEqual([]);
  expect(ConfigHelper.Instance.getConfig('language')?.size).toBeGreaterThan(400);
});
