import {
  Align,
  Component,
  clone,
  find,
  Label,
  Node,
  type Point,
  Prefab,
  ports,
  type Seconds,
  tween,
} from '#engine';
import { picture } from '#kit';
import { Flights } from '../../fromework/component/Flights';
import { AudioHelper } from '../../fromework/helper/AudioHelper';
import { VMLabel } from '../../fromework/mvvm/VMLabel';
import { SoundPath } from '../global/enum/game/Const';

const COINS = 18;
const INTERVAL: Seconds = 0.05;
const FLIGHT: Seconds = 0.7;
/** Over every pop-up. */
const Z = 100;

const WALLET = 'Canvas/UILayer/LobbyView/UserView';
/** The wallet's purses, and how far to the right of each the coins land. */
const purses = { UserCash: 150, UseBonus: -36 } as const;
type Purse = keyof typeof purses;
/** What a copy of the wallet shows. */
const SHOWN: readonly string[] = [...Object.keys(purses), 'light'];
/** The margin and height of the ground on which a copy of the wallet lies. */
const [MARGIN, HEIGHT] = [14, 66];

/**
 * Lets copies of the coin fly to the lobby's wallet, which counts up meanwhile, or to `target`. They fly in
 * `parent`, else in the coin's window. With a `parent`, the window may be hidden, but if it is destroyed
 * while coins still leave it, the flight ends and `done` is not called. If there is nowhere to fly, `done` is
 * called at once.
 */
export function coinAni(
  coin: Node,
  glow: Node,
  parent: Node | null = null,
  done: () => void = () => {},
  largest = 0.6,
  smallest = 0.3,
  randomAngle = true,
  target: Node | Purse = 'UserCash',
): void {
  const window = coin.parent;
  const sky = parent ?? window;
  const purse = typeof target === 'string' ? target : null;
  const goal = typeof target === 'string' ? find(`${WALLET}/${target}`) : target;
  if (!window || !sky || !goal) {
    done();
    return;
  }
  const from = sky.toLocal(coin.toWorld());
  const to = sky.toLocal(goal.toWorld());
  const way = purse ? wayOfTitle(window, goal.parent) : 0;
  if (purse) to.x += purses[purse] - way;

  const flight = new Node('CoinFlight');
  sky.add(flight, Z);
  const wallet = purse && addWallet(flight, goal, way);
  addGlow(flight, glow, from);
  const coins = flight.attach(Flights, { piece: new Prefab('Coin', () => clone(coin)) });

  const land = (flying: Node, n: number) => {
    coins.free(flying);
    // the light belongs to the purse with the cash
    const light = wallet?.child('light');
    if (light) light.active = purse === 'UserCash';
    if (n < COINS - 1) return;
    flight.destroy();
    done();
  };
  const launch = (n: number) => {
    if (!window.isValid) {
      flight.destroy();
      return;
    }
    const angle = randomAngle ? ports().random() * 360 : 0;
    const flying = Object.assign(coins.lay(from), { angle, scale: smallest, active: true });
    coins.fly(flying, { to, duration: FLIGHT, bends: bends(from, to) }, () => land(flying, n));
    tween(flying)
      .to(FLIGHT / 2, { scale: largest })
      .to(FLIGHT / 2, { scale: smallest })
      .start();
  };
  const launches = tween(flight);
  for (let n = 0; n < COINS; n++) launches.call(() => launch(n)).delay(INTERVAL);
  launches.start();
  AudioHelper.Instance.playEffect(SoundPath.turnTable_flyGold);
}

/** Like coinAni(), but to the purse with the bonus. */
export function bonusAni(coin: Node, glow: Node, parent?: Node | null, done?: () => void): void {
  coinAni(coin, glow, parent, done, undefined, undefined, undefined, 'UseBonus');
}

/** An S from one point to the other. */
function bends(from: Point, to: Point): [Point, Point] {
  const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  const bulge = Math.max(100, (2 * Math.min(middle.x - from.x, middle.y - from.y)) / 5);
  return [
    { x: (from.x + middle.x) / 2 + bulge, y: (from.y + middle.y) / 2 + bulge },
    { x: (middle.x + to.x) / 2 - bulge, y: (middle.y + to.y) / 2 - bulge },
  ];
}

function addGlow(flight: Node, glow: Node, at: Point): void {
  glow.active = false;
  const shown = Object.assign(clone(glow), { ...at, opacity: 200, active: true });
  flight.add(shown);
  tween(shown)
    .delay((COINS - 1) * INTERVAL)
    .to(0.5, { opacity: 0 })
    .start();
}

/** How far the wallet has to make way for the title of the page that covers the lobby. */
function wayOfTitle(window: Node, wallet: Node | null): number {
  const title = window.names().get('Title');
  const bonus = wallet?.child('UseBonus');
  if (!title?.running || !bonus) return 0;
  const [from, until] = [title.toWorld(title.box).x, bonus.toWorld(bonus.box).x + bonus.width];
  return Math.max(0, until - from);
}

const isPurse = ({ name, active }: Node): boolean => active && name in purses;

/** A ground for the copied purses, which have none outside the lobby. */
function groundFor(parts: readonly Node[]): Node {
  const from = Math.min(...parts.map(({ x, box }) => x + box.x)) - MARGIN;
  const until = Math.max(...parts.map(({ x, box }) => x + box.x + box.width)) + MARGIN;
  const y = parts[0]?.y ?? 0;
  return picture('ui/tab', { x: (from + until) / 2, y, width: until - from, height: HEIGHT }).node;
}

/** Hides the lobby's own purses while their copy is shown. */
class Replacement extends Component {
  purses!: readonly Node[];

  override onEnable(): void {
    for (const purse of this.purses) purse.unseen = true;
  }
  override onDisable(): void {
    for (const purse of this.purses) purse.unseen = false;
  }
}

/**
 * Lays a copy over the lobby's wallet, which may be covered or may be counting up itself. The copy counts up
 * from what the wallet shows. `way`: how far to the left of the wallet it lies.
 */
function addWallet(flight: Node, purse: Node, way: number): Node | null {
  const wallet = purse.parent;
  if (!wallet) return null;
  const copy = Object.assign(clone(wallet), flight.toLocal(wallet.toWorld()));
  copy.get(Align)?.destroy();
  copy.x -= way;
  for (const part of copy.children) part.active &&= SHOWN.includes(part.name);
  copy.add(groundFor(copy.children.filter(isPurse)), -1);
  flight.add(copy);
  flight.attach(Replacement, { purses: wallet.children.filter(isPurse) });
  for (const path of ['UserCash/Cash', 'UseBonus/Bonus']) {
    const shown = wallet.find(path)?.get(Label)?.text ?? '';
    copy.find(path)?.get(VMLabel)?.countUpFrom(shown);
  }
  return copy;
}
