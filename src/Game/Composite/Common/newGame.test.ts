import { expect, it } from 'vitest';
import { scenes } from '#engine';
import { group } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { updateLobby } from '#src/Game/client/model/lobby';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance } from '#src/headless/testing';
import { areaTitle, bettingArea } from '../../../../assets/resources/prefab_composite/common/areas';
import { chipBar, footBar } from '../../../../assets/resources/prefab_composite/common/bars';
import { clock, winPlaces, winSign } from '../../../../assets/resources/prefab_composite/common/effects';
import { bettingTable } from '../../../../assets/resources/prefab_composite/common/table';
import { RBProxy } from '../RedAndBlack/RBProxy';
import { CompositePlayerHead } from './Component/CompositePlayerHead';
import { Dealer } from './Component/Dealer';
import { ChipManagerGold, ChipTime } from './Manager/ChipManagerGold';
import type { BettingGame } from './Utils/BettingGame';
import { PLAYER_INDEX_SELF, PlayMethod } from './Utils/CompositeConst';
import { CompositeUIEvent } from './Utils/CompositeEvent';
import { areasOf, headOf, onAreas, usualCoins } from './Utils/layout';

const method = PlayMethod.SevenUpDown;
const areas = areasOf(method);

/** A game with bets on red, joker or black. */
const newGame: BettingGame = {
  method,
  proxy: RBProxy,
  coinage: usualCoins,
  ...onAreas(areas),
  headOf,
  effects: [],
  rules: { path: UIPath.RBHelp },
  history: { path: UIPath.RBRecord },
  shop: null,
};

class Turner extends Dealer {
  protected override readonly events = {
    [GameEvent.S2C_AB_DEAL]: () => tell(CompositeUIEvent.UI_PLAY_START_BET),
    [GameEvent.S2C_AB_SHOW]: () => this.showWin(1),
  };
}

it('a new betting game needs only a record and a dealer to be played', async () => {
  await emptyLobby();
  const [me, room] = [7, 501];
  updateUser({ uid: me });
  updateLobby({ roomID: room });
  const at = { x: 0, y: 240 };
  const look = { title: areaTitle('?', 30), stakes: { y: -40, size: 20 }, stars: {} };
  const above = group('Dealer');
  above.attach(Turner);
  scenes.run('New', () =>
    bettingTable({
      game: newGame,
      title: 'New',
      ground: '',
      edge: [],
      clock: clock(at, at),
      areas: areas.map((_, index) => bettingArea(method, index, look)),
      results: () => group('No results'),
      above: [above],
      banker: at,
      win: { sign: winSign(1), places: winPlaces(areas) },
      foot: footBar(0, chipBar([10])),
    }),
  );
  advance(0.1);
  const say = (action: string, data: object) =>
    EventHelper.Instance.Net.emit(`S2C_Room_${action}`, { rid: room, ...data });
  const user = { uid: me, total_fee: 100_000, seat: 6 };
  const staked = { amount: 10_000, detail: { 10000: 1 } };
  say('enter_room', {
    uid: me,
    user_data: { [me]: user },
    bet_fee_currency: [10_000],
    bet_options: areas.map(() => ({ x: 2 })),
    room_data: { state: 2, round: 1 },
  });
  say('bet', { bet_data: [staked], bet_user: { ...user, bet_record: [staked], bet_batch_data: [staked] } });
  advance(1);
  const table = scenes.current.getBelow(ChipManagerGold);
  expect(table?.countOn(0)).toBe(2);
  say('show', {
    room_data: { state: 3, round: 1, show_card: [20] },
    win_options: [0],
    declear_data: { user_data: { [me]: { bet_record: [staked], win_fee: 20_000, total_fee: 110_000 } } },
  });
  advance(1 + ChipTime + 1);
  const own = scenes.current.getAll(CompositePlayerHead).find(({ Index }) => Index === PLAYER_INDEX_SELF);
  expect([table?.Chips.count, own?.Money_Value.text]).toEqual([0, '110']);
});
