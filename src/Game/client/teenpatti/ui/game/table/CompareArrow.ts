import { Prefab } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { SoundPath, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { CompateAlert } from '#src/Game/client/teenpatti/ui/game/CompateAlert';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { VSArrow } from '../../../component/VSArrow';
import { TeenPattiProxy } from '../../../model/TeenPattiProxy';
import type { UserData } from '../../../model/TeenPattiStruct';
import type { TeenPattiUI } from '../TeenPattiUI';
import { SEATS } from './layout';

const COMPARE = 'prefab_tp/component/Compare';
const BELOW_HEADS = -99;
/** Above other windows, since the question to the player waits for only ten seconds. */
const OVER_WINDOWS = 100;

/** Shows who compares cards with whom, in a show or a side show, and asks the player. */
export class CompareArrow {
  private _compareArrow: VSArrow | undefined;
  /** Counts the arrows asked for: when its prefab has loaded, only the latest one shows. */
  private asked = 0;

  constructor(private readonly ui: TeenPattiUI) {}

  playCompare(seat: number, on: boolean): void {
    this.ui.seats.head(seat)?.setCompareEffect(on);
  }
  showStateAction(seat: number, text: string): void {
    this.ui.seats.head(seat)?.showStateAction(text);
  }

  /** `done` is called after the arrow's first flight. */
  playArrow(from: number, to: number, done?: () => void): void {
    const asked = ++this.asked;
    const [start, end] = [SEATS[from], SEATS[to]];
    ResLoader.Instance.loadRes(COMPARE, Prefab, (error, prefab) => {
      if (error) console.log(error.message);
      if (!prefab) return;
      ResLoader.Instance.releaseRes(COMPARE, Prefab);
      if (asked !== this.asked || !this.ui.isValid || !start || !end) return;
      this._compareArrow?.node.destroy();
      this.ui.playAudio(SoundPath.tp_compare);
      const node = this.ui.HeadLayer.add(prefab.instantiate(), BELOW_HEADS);
      this._compareArrow = node.get(VSArrow) ?? undefined;
      this._compareArrow?.pointTo(start, end, done);
    });
  }
  /** Without an arrow, `done` is called at once. */
  playVS(done: () => void = () => {}): void {
    if (this._compareArrow) this._compareArrow.showVS(done);
    else done();
  }
  playArrowFadeOut(done: () => void = () => {}): void {
    if (this._compareArrow) this._compareArrow.fadeOut(done);
    else done();
  }
  destroyArrow(): void {
    this.asked++;
    this._compareArrow?.node.destroy();
    this._compareArrow = undefined;
  }

  /** Asks the player whether to take part in a side show. */
  showCompareAlert(seconds: number, asker: UserData, own: UserData): void {
    const answer = (accepts: boolean) => TeenPattiProxy.Instance.sendConfirmCompare(accepts);
    UIHelper.Instance.addMaskLayer(
      UIPath.CompareAlert,
      calling<CompateAlert>('InitView', seconds, asker, own, answer),
      OVER_WINDOWS,
    );
  }
}
