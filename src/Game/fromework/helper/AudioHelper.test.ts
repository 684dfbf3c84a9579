import { beforeEach, expect, it } from 'vitest';
import { assets, audio, Button, node, Sound } from '#engine';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, show, tap, useHeadless } from '#src/headless/testing';
import { AudioHelper } from './AudioHelper';

const music = 'sound/bgm/bgm_lobby';
const effect = 'sound/common/common_win';
let device: HeadlessPorts;
let helper: AudioHelper;

/** What plays, as the last part of its address and its volume. */
const playing = () =>
  [...device.sound.playing].map(({ address, volume }) => `${address.match(/\w+(?=\.mp3)/)?.[0]} ${volume}`);
const references = (path: string) => {
  const sound = assets.resources.get(path, Sound);
  return sound ? assets.resources.countOf(sound) : 0;
};

beforeEach(() => {
  audio.stopAll();
  assets.forget();
  device = useHeadless();
  helper = new AudioHelper();
  helper.init();
});

it('restores the volumes and the music when it is switched on again', async () => {
  device.store.set('BGM_VOLUME', '0.4');
  helper.init();
  helper.playBGM(music);
  await settled();
  expect([helper.valid, helper.bgmVolume, helper.effectVolume, playing()]).toEqual([
    true,
    0.4,
    1,
    ['bgm_lobby 0.4'],
  ]);

  helper.turnOff();
  expect([helper.bgmVolume, playing(), device.store.get('BGM_VOLUME')]).toEqual([0, [], '0.4']);
  expect([helper.playEffect(effect), device.store.get('MUSIC_OPEN')]).toEqual([undefined, 'false']);
  const next = new AudioHelper();
  next.init();
  expect(next.valid).toBe(false);

  helper.turnOn();
  expect([playing(), device.store.get('MUSIC_OPEN')]).toEqual([['bgm_lobby 0.4'], 'true']);
});

it('when switched on, plays the music of the scene that was opened while it was off', async () => {
  helper.playBGM(music);
  await settled();
  helper.turnOff();
  helper.stopBGM();
  helper.playBGM('sound/bgm/bgm_game');
  helper.turnOn();
  await settled();
  expect(playing()).toEqual(['bgm_game 1']);
});

it('starts the music that was still loading when it was switched off', async () => {
  helper.playBGM(music);
  await settled();
  helper.stopBGM();
  helper.playBGM('sound/bgm/bgm_game');
  helper.turnOff();
  helper.turnOn();
  await settled();
  expect(playing()).toEqual(['bgm_game 1']);
});

it('is switched on by a slider above 0, and not switched off by one at 0', async () => {
  helper.playBGM(music);
  await settled();
  helper.bgmVolume = 0;
  expect([helper.valid, playing(), device.store.get('BGM_VOLUME')]).toEqual([true, ['bgm_lobby 0'], '0']);
  helper.turnOff();
  helper.bgmVolume = 0.5;
  expect(playing()).toEqual(['bgm_lobby 0.5']);
  helper.effectVolume = 0.2;
  expect(playing()).toEqual(['bgm_lobby 0.5']);
});

it('numbers the effects, and releases the file of one that has ended', async () => {
  const ended: string[] = [];
  expect(helper.playEffect(effect, true, () => ended.push('first'))).toBe(0);
  expect(helper.playEffect(effect, true)).toBe(1);
  expect(helper.effectPlaying).toBe(true);
  await settled();
  expect([playing().length, references(effect)]).toEqual([2, 2]);
  helper.stopEffect(1, true);
  expect([playing().length, references(effect), helper.effectPlaying]).toEqual([1, 1, false]);
  advance(10);
  expect([ended, references(effect), playing()]).toEqual([['first'], 0, []]);
});

it('does not start what was stopped while it loaded', async () => {
  helper.playBGM(music);
  helper.playEffect(effect);
  helper.stopBGM();
  helper.playBGM('sound/bgm/bgm_game');
  await settled();
  expect([playing(), references(music)]).toEqual([['bgm_game 1'], 0]);
});

it('clicks with every button but the silent and the disabled ones', async () => {
  const click = async (settings: { isNotPlaySound?: boolean; interactable?: boolean }) => {
    const button = node('button', { width: 100, height: 50 }).attach(Button, settings);
    show(button.node);
    tap(button.node);
    await settled();
    const heard = playing();
    audio.stopAll();
    return heard;
  };
  expect(await click({})).toEqual(['common_button_click 1']);
  expect(await click({ isNotPlaySound: true })).toEqual([]);
  expect(await click({ interactable: false })).toEqual([]);
});
