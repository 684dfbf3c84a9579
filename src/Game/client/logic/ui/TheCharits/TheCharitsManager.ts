import { later, type Node, Sprite } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { awaitNext } from '../../../component/countDown';
import { showHead } from '../../../component/headPicture';
import { UIPath } from '../../../global/enum/game/Const';
import { GameEvent } from '../../../global/enum/game/Event';
import { onceAnswered } from '../../../global/overLobby';
import { openPanel } from '../Lobby/opening';
import { showShortcuts } from '../Lobby/shownShortcuts';
import { updatePlayerAvatarFrame } from '../NewVip/NewVipModel';
import type { RankRow } from './records';
import * as TheCharitsModel from './TheCharitsModel';

const { state, CONTEST_CLOSED, LIST_INDICES } = TheCharitsModel;

/**
 * Shows the contest's leaders on its button in the lobby, and opens the contest. The component is attached to
 * the bar, not to the button, so that it also works while the button is hidden.
 */
export class TheCharitsManager extends Listener {
  RedDot!: Node;
  /** The heads of the leaders: "Mask/HeadImage" is the picture, "Border" the VIP frame. */
  Heads!: Node[];

  protected override readonly events = {
    [GameEvent.UPDATE_RANK_REDDOC]: this.CheckRankData,
  };

  override onLoad(): void {
    this.refreshHallRank();
    later(() => {
      if (this.isValid) this.ask();
    });
  }
  private ask(): void {
    this.CheckSwithc((isOpen) => isOpen && this.awaitNextPeriod());
    this.CheckRankData();
  }
  /** Asks again when the next period begins: there may be a reward for the one that has ended. */
  private awaitNextPeriod(): void {
    awaitNext(this, TheCharitsModel.untilNextPeriod(), () => {
      this.ask();
      state.TheCharits?.renew();
    });
  }

  onClick(): void {
    const open = () =>
      openPanel(UIPath.TheCharits, () => {
        if (state.TheCharits) state.TheCharits.refreshHallRankCall = () => this.refreshHallRank();
      });
    this.CheckSwithc(onceAnswered((isOpen: boolean) => isOpen && open()));
  }

  /** Asks which lists are open, and tells `done` whether any is. Until then the known states hold. */
  CheckSwithc(done: (isOpen: boolean) => unknown): void {
    const waiting = new Set(LIST_INDICES);
    for (const index of LIST_INDICES) {
      TheCharitsModel.getTheCharitsData(index, (reply) => {
        if (!this.isValid) return;
        const isClosed = reply === CONTEST_CLOSED || TheCharitsModel.isClosedBy(index, reply);
        state.OpenStates = state.OpenStates.map((open, i) => (i === index ? Number(!isClosed) : open));
        waiting.delete(index);
        if (waiting.size > 0) return;
        showShortcuts(this.node);
        this.refreshHallRank();
        done(state.OpenStates.includes(1));
      });
    }
  }

  CheckRankData(): void {
    TheCharitsModel.getRewardsStaus((isWaiting) => {
      if (this.isValid) this.RedDot.active = isWaiting;
    });
  }

  refreshHallRank(): void {
    const rows = state.TheCharitsData;
    if (!this.isValid || !rows.length) return;
    for (const [place, head] of this.Heads.entries()) {
      const row = rows[place];
      head.active = row !== undefined;
      if (row) showLeader(head, row);
    }
  }
}

function showLeader(head: Node, { head_url, vip_level = 0 }: RankRow): void {
  const frame = head.child('Border');
  if (frame) updatePlayerAvatarFrame(head, frame, vip_level);
  const picture = head.find('Mask/HeadImage')?.get(Sprite);
  if (picture) showHead(picture, head_url, head.width);
}
