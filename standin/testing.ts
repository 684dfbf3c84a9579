import { gameOf } from '#src/Game/client/global/games';
import { updateLobby } from '#src/Game/client/model/lobby';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { seeded } from '#src/headless/testing';
import { HandClock } from './clock';
import { controllers } from './controllers';
import { newWorld } from './newWorld';
import type { Player } from './players';
import type { Game } from './rooms';
import { type Fields, fields, number } from './wire';
import { Call, Refusal, settle, type World } from './world';

/** A service without a network, whose clock stands still. */
export class House {
  readonly clock = new HandClock();
  readonly world: World;
  private readonly guests: Guest[] = [];

  constructor(seed = 1, games?: readonly Game[]) {
    const log = (line: string) => {
      throw new Error(line);
    };
    const push: World['push'] = (controller, action, data, player) => {
      const sent = fields(JSON.parse(JSON.stringify(data)));
      for (const guest of this.guests) {
        if (!player || guest.player === player) guest.receive(`S2C_${controller}_${action}`, sent);
      }
    };
    this.world = newWorld({ clock: this.clock, random: seeded(seed), log, push }, { games });
  }

  /** Logs a player in; `Kind` is `Guest` or a subclass, for example one that plays a game. */
  invite<G extends Guest>(name: string, Kind: new (world: World, player: Player) => G): G {
    const guest = new Kind(this.world, this.world.players.login(name));
    this.guests.push(guest);
    return guest;
  }
}

export class Guest {
  roomId = 0;
  readonly heard: { name: string; data: Fields }[] = [];

  constructor(
    protected readonly world: World,
    readonly player: Player,
  ) {}

  /** The messages of this action, oldest first. */
  news(action: string): Fields[] {
    return this.heard.filter(({ name }) => name === `S2C_Room_${action}`).map(({ data }) => data);
  }

  /** The answer's data, or the code of a refusal. */
  ask(request: string, data: Fields = {}): unknown {
    const [controller = '', action = ''] = request.split('.');
    const all = { u: this.player.uid, t: this.player.token, r: this.roomId, ...data };
    const call = new Call(this.world, all, '', this.player);
    const answer = settle(request, controllers[controller]?.[action], call);
    return answer instanceof Refusal ? answer.code : answer;
  }

  join(rtype: string) {
    this.roomId = number(fields(this.ask('Lobby.join', { rtype })).r);
    this.enter();
  }
  protected enter() {
    this.ask('Room.enter_room');
  }

  receive(name: string, data: Fields) {
    this.heard.push({ name, data });
  }
}

/** A guest that passes all messages on to the client's own models. */
export class Visitor extends Guest {
  protected override enter() {
    const { room = 'roomID' } = gameOf(this.world.rooms.find(this.roomId)?.type.cls ?? 0) ?? {};
    updateLobby({ [room]: this.roomId });
    super.enter();
  }

  override receive(name: string, data: Fields) {
    super.receive(name, data);
    EventHelper.Instance.Net.emit(name, data);
  }
}
