import { createHash } from 'node:crypto';
import { describe, expect, it, vi } from 'vitest';
import { Node, Sprite, SpriteFrame } from '#engine';
import * as Base64 from './Base64';
import * as TArray from './TArray';
import * as TCreator from './TCreator';
import * as TDate from './TDate';
import * as TFloat from './TFloat';
import * as TNumber from './TNumber';
import * as TObj from './TObj';
import { GenerateID, GenerateUUID } from './Tools';
import * as TStr from './TStr';

it('makes identifiers that differ', () => {
  expect(GenerateID(50)).toMatch(/^\d{50}$/);
  expect(GenerateUUID()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(GenerateUUID()).not.toBe(GenerateUUID());
});

describe('lists', () => {
  it('takes cards out of a hand, each once and from the end', () => {
    expect(TArray.duplicate([5, 7, 5], [5])).toEqual([5, 7]);
    expect(TArray.duplicate([], [5])).toEqual([5]);
    expect(TArray.duplicate([5], [])).toEqual([5]);
  });
  it('cuts, counts, flattens and copies', () => {
    const nested = [1, [2, [3, 1]], []];
    expect(TArray.flatten(nested)).toEqual([1, 2, 3, 1]);
    expect(TArray.getLength(nested)).toBe(4);
    expect(TArray.deepCopy(nested)).toEqual(nested);
    expect(TArray.deepCopy(nested)[1]).not.toBe(nested[1]);
    expect(TArray.getArrayNum([1, 2, 3, 4], 1, 2)).toEqual([2, 3]);
    expect(TArray.getArrayNum([1, 2, 3], 0, 0)).toEqual([1, 2, 3]);
    expect(TArray.upsetArr([1, 2, 3, 4]).sort()).toEqual([1, 2, 3, 4]);
  });
});

it('copies objects of any depth, with their methods', () => {
  class Room {
    seats = new Map([[1, { cards: [1, 2] }]]);
    none = null;
    count() {
      return this.seats.get(1)?.cards.length;
    }
  }
  const room = new Room();
  const copy = TObj.deepCopy(room);
  room.seats.get(1)?.cards.push(3);
  expect([copy.count(), room.count(), copy.none]).toEqual([2, 3, null]);
});

describe('texts', () => {
  it('fills placeholders with plain text', () => {
    expect(TStr.replaceAll('%{a} and %{a}', '%{a}', '$& $1')).toBe('$& $1 and $& $1');
    const left = '%{day}days %{hour}hr %{minu}min';
    expect(TStr.replaceString(left, TDate.second2Day(93_784))).toBe('1days 2hr 3min');
  });
  it.each([
    ['9876543210', 'indiaPhone', true],
    ['98765 3210', 'indiaPhone', false],
    ['9876543210\n', 'indiaPhone', false],
    ['a.b-c@d-e.co.in', 'email', true],
    ['a@b', 'email', false],
    ['99/99/2024', 'dd/mm/yyyy', true],
    ['1/2/2024', 'dd/mm/yyyy', false],
    ['?', 'constructor', true],
  ])('accepts %j as %s: %s', (text, kind, passes) => expect(TStr.checkType(text, kind)).toBe(passes));
  it.each([
    ['123456789012', 12, '123456789012'],
    ['1234567890123', 12, '123456789012...'],
    ['👑👑👑', 2, '👑👑...'],
    ['👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦', 2, '👨‍👩‍👧‍👦👨‍👩‍👧‍👦...'],
    ['प्रियदर्शिनी', 4, 'प्रियदर्शि...'],
    [`A${'\u0301'.repeat(12)}sha`, 4, 'A\u0301\u0301\u0301sha'],
    [`A${'\u0301'.repeat(500)}sha`, 4, 'A\u0301\u0301\u0301...'],
  ])('cuts %s after %i letters', (text, length, cut) => expect(TStr.ellipsisString(text, length)).toBe(cut));
  it('shortens a very long text without reading all of it', () => {
    const segment = vi.spyOn(Intl.Segmenter.prototype, 'segment');
    expect(TStr.ellipsisString('आ'.repeat(50_000), 3)).toBe('आआआ...');
    expect(segment.mock.lastCall?.[0]?.length).toBeLessThan(100);
  });
  it.each([
    ['xcode=12&a=1', '12'],
    ['see CODE=a%20b%26', 'a b%26'],
    ['code=50%', '50%'],
    ['code=', ''],
    ['code', null],
  ])('the code in %j is %j', (text, value) => expect(TStr.getQueryString('code', text)).toBe(value));
});

describe('dates', () => {
  const september = new Date(2024, 8, 5, 7, 8, 9).getTime();
  it('writes local time', () => {
    expect(TDate.format(september)).toBe('2024-09-05 07:08:09');
    expect(TDate.format(september, 'dd MM yyyy hh:mm dd', true)).toBe('05 Sept 2024 07:08 dd');
  });
  it.each([
    [59, '00:00:59'],
    [3661, '01:01:01'],
    [360_000, '100:00:00'],
  ])('%i seconds are %s', (seconds, text) => expect(TDate.getTimeByTimeStamp(seconds)).toBe(text));
  it('splits durations, and tells days apart', () => {
    expect(TDate.second2Hour(25 * 3600 + 61)).toEqual({ hour: 25, minu: 1, sec: 1 });
    expect(TDate.second2Day(-1)).toEqual({ day: 0, hour: 0, minu: 0, sec: 0 });
    expect(TDate.isTheSameLocalDay(september, september + 16 * 3600_000)).toBe(true);
    expect(TDate.isTheSameLocalDay(september, september + 17 * 3600_000)).toBe(false);
  });
});

describe('numbers', () => {
  it.each([
    [0.29, 2, 0.28],
    [4.35, 2, 4.34],
    [12.3456, 2, 12.34],
    [-1.234, 2, -1.24],
    [7.9, 0, 7],
  ])('%d with %d digits is %d', (x, digits, fixed) => expect(TNumber.numFixed(x, digits)).toBe(fixed));
  it('cuts amounts to hundredths or tenths, without floating-point errors', () => {
    const amounts = [0.29, 4.6, 1.1 + 2.2, 10 - 9.9, 12.349, -0.3];
    expect(amounts.map(TNumber.inHundredths)).toEqual([0.29, 4.6, 3.3, 0.1, 12.34, -0.3]);
    expect(amounts.map(TNumber.inTenths)).toEqual([0.2, 4.6, 3.3, 0.1, 12.3, -0.3]);
  });
  it.each([
    [100, '100B'],
    [512, '0.50KB'],
    [1024, '1KB'],
    [5 * 1024 ** 2, '5MB'],
    [1.5 * 1024 ** 3, '1.50GB'],
  ])('%d bytes are %s', (count, text) => expect(TNumber.changeBytes(count)).toBe(text));
  it('draws random whole numbers, both ends included', () => {
    const drawn = (draw: () => number) => [...new Set(Array.from({ length: 200 }, draw))].sort();
    expect(drawn(() => TNumber.randomMinMax(2, 4))).toEqual([2, 3, 4]);
    expect(drawn(() => TNumber.randomNumber(2))).toEqual([0, 1, 2]);
  });
  it('calculates in decimals', () => {
    expect(TFloat.sub(0.3, 0.1)).toBe(0.2);
    expect(TFloat.add(2, 0.1)).toBe(2.1);
    expect([TFloat.mul(0.57, 100), TFloat.mul(1.1, 0.7)]).toEqual([57, 0.77]);
    expect(TFloat.add(-0.5, 1e21)).toBe(1e21);
    expect(TFloat.sub(1e-7, 3e-7)).toBe(-2e-7);
    expect(TFloat.add(Number.NaN, 1)).toBeNaN();
  });
});

describe('Base64 with a key', () => {
  const key = 'key';
  const mark = createHash('md5').update(key).digest('hex');
  it('encodes a text twice, with the hash of the key', () => {
    const text = '{"name":"नमस्ते ₹"}';
    const wrapped = Buffer.from(Buffer.from(text).toString('base64') + mark).toString('base64');
    expect(Base64.encode(text, key)).toBe(wrapped);
    expect(Base64.decode(`"${wrapped.slice(0, 9)}\r\n${wrapped.slice(9)}"`, key)).toBe(text);
  });
  it('decodes anything to some text, without an error', () => {
    for (const text of ['', '?', 'a', 'not wrapped', Base64.encode('x', 'other')]) {
      expect(Base64.decode(text, key)).toBeTypeOf('string');
    }
  });
  it('takes pictures of any size', () => {
    const bytes = new Uint8Array(100_000).fill(200);
    expect(Base64.uint8arrayToBase64(bytes)).toBe(
      `data:image/png;base64,${Buffer.from(bytes).toString('base64')}`,
    );
  });
});

it('fits a picture into a box without distorting it', () => {
  const frame = new SpriteFrame('head', 'head.png', { x: 10, y: 0, width: 400, height: 200 }, 200, 100, null);
  const node = new Node();
  const sprite = node.attach(Sprite, { frame });
  TCreator.imageAutoSize(node, frame, 128, 128);
  expect(node).toMatchObject({ width: 128, height: 128 });
  expect(sprite.frame).toMatchObject({
    cut: { x: 110, y: 0, width: 200, height: 200 },
    width: 100,
    height: 100,
  });
  expect(TCreator.getAngle({ x: 1, y: 1 }, { x: 1, y: 5 })).toBe(90);
});
