import { expect, it, vi } from 'vitest';
import { audio, Sound } from '#engine';
import { advance, useHeadless } from '../headless/testing';

const click = new Sound('sound/click', 'click.mp3', 0.5);
const music = new Sound('sound/music', 'music.mp3', 2);

it('plays effects beside looped music, each with an id and an end of its own', () => {
  const { sound } = useHeadless();
  const playing = () => [...sound.playing].map((s) => `${s.address} ${s.volume}`);
  const ended = vi.fn();
  const tune = audio.play(music, { loop: true, volume: 0.5, ended });
  audio.play(click, { ended });
  const second = audio.play(click, { ended });
  audio.setVolume(tune, 0.2);
  expect(playing()).toEqual(['music.mp3 0.2', 'click.mp3 1', 'click.mp3 1']);
  audio.stop(second);
  advance(10);
  expect([playing(), ended.mock.calls.length]).toEqual([['music.mp3 0.2'], 1]);
  audio.play(click, { ended });
  audio.stopAll();
  advance(1);
  expect([playing(), ended.mock.calls.length, audio.isPlaying(tune)]).toEqual([[], 1, false]);
});

it('pauses what is playing, and lets it go on where it was', () => {
  const { sound } = useHeadless();
  const ended = vi.fn();
  audio.play(click, { ended });
  advance(0.3);
  audio.pauseAll();
  audio.play(click);
  advance(5);
  expect([ended.mock.calls.length, [...sound.playing].map((s) => s.paused)]).toEqual([0, [true]]);
  audio.resumeAll();
  advance(0.1);
  expect(ended).not.toHaveBeenCalled();
  advance(0.2);
  expect(ended).toHaveBeenCalledOnce();
});
