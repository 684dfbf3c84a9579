import { Component, type Node, ports, type Seconds, tween } from '#engine';
import { spin } from '#src/Game/client/component/spin';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { aimAt, type PrizeKind, prizes } from './prizes';

const PACE = { gain: 0.1, full: 20, ticks: 200 };
/** How far the first arrow turns from one clicking sound to the next. */
const CLICK = 18;
/** For how long the sectors that were hit are lit. */
const LIT: Seconds = 1.5;

/** Up to three arrows that run round the ring at once. */
export class SeasonArrows extends Component {
  Arrows!: Node[];
  /** Holds the light of each sector, named by the prize's amount and the sector's number: "20_3". */
  Ring!: Node;

  /** How many arrows are under way. The last one counts until its prize is shown. */
  luckDraw = 0;
  private hits: readonly string[] = [];

  /** Shows the arrows of the next draw. The second and the third appear at the sides of the ring. */
  show(choice: number): void {
    for (const [i, arrow] of this.Arrows.entries()) {
      const isChosen = i === 0 || i < choice;
      if (isChosen && !arrow.active)
        arrow.angle = (i === 1 ? -1 : 1) * (100 + Math.floor(50 * ports().random()));
      arrow.active = isChosen;
    }
  }

  /** Turns each arrow to its prize. Calls `done` once all have stopped and their sectors have been lit. */
  turn(drawn: readonly PrizeKind[], done: () => void): void {
    for (const [i, kind] of drawn.entries()) {
      const arrow = this.Arrows[i];
      if (!arrow) return;
      const { sector, angle } = aimAt(kind);
      this.hits = [...this.hits, `${prizes[kind].amount}_${sector + 1}`];
      this.luckDraw++;
      arrow.active = true;
      spin(this, arrow, PACE, angle, () => this.stopped(done), i === 0 ? clicking() : undefined);
    }
  }

  private stopped(done: () => void): void {
    AudioHelper.Instance.playEffect(SoundPath.slot_spin_stop);
    if (this.luckDraw > 1) {
      this.luckDraw--;
      return;
    }
    for (const hit of this.hits) this.light(hit);
    this.hits = [];
    this.scheduleOnce(() => {
      this.luckDraw = 0;
      done();
    }, LIT);
  }

  private light(name: string): void {
    const light = this.Ring.child(name);
    if (!light) return;
    Object.assign(light, { active: true, opacity: 0 });
    tween(light)
      .blink(3, LIT / 6)
      .start();
  }
}

function clicking(): (by: number) => void {
  let way = CLICK;
  return (by) => {
    way += by;
    if (way < CLICK) return;
    way = 0;
    AudioHelper.Instance.playEffect(SoundPath.turnTable_gird);
  };
}
