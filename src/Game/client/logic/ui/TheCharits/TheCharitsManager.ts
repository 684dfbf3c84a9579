import { Component, type Node, Sprite, showRemote } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { UIPath } from '../../../global/enum/game/Const';
import { GameEvent } from '../../../global/enum/game/Event';
import { PopHelper } from '../../../global/PopHelper';
import { type Sent, toNumber, toRecord } from '../../../model/common/record';
import { updatePlayerAvatarFrame } from '../NewVip/NewVipModel';
import * as TheCharitsModel from './TheCharitsModel';

const { state, CONTEST_CLOSED, LIST_INDICES } = TheCharitsModel;

/** The lobby's way to the ranking contest: shows who leads, and hides while no list is open. */
export class TheCharitsManager extends Component {
  RedDot!: Node;
  /** For the first places: "Mask/HeadImage" is the picture, "Border" the VIP frame. */
  Heads!: Node[];

  override onLoad(): void {
    this.node.active = false;
    this.CheckSwithc(() => {});
    this.CheckRankData();
  }
  override onEnable(): void {
    EventHelper.Instance.Global.bind(GameEvent.UPDATE_RANK_REDDOC, this.CheckRankData, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbind(GameEvent.UPDATE_RANK_REDDOC, this.CheckRankData, this);
  }

  onClick(): void {
    this.CheckSwithc(() => {
      UIHelper.Instance.addMaskLayer(UIPath.TheCharits, () => {
        if (state.TheCharits) state.TheCharits.refreshHallRankCall = () => this.refreshHallRank();
      });
    });
  }

  /** Asks all lists whether they are open; calls back if one is. */
  CheckSwithc(done: () => void): void {
    const open = LIST_INDICES.map(() => 0);
    let missing = open.length;
    state.OpenStates = open;
    for (const index of LIST_INDICES) {
      TheCharitsModel.getTheCharitsData(index, (reply) => {
        if (!this.isValid) return;
        const isClosed = reply === CONTEST_CLOSED || TheCharitsModel.isClosedBy(index, reply);
        open[index] = isClosed ? 0 : 1;
        missing--;
        if (missing > 0) return;
        this.node.active = open.includes(1);
        this.refreshHallRank();
        if (open.includes(1)) done();
      });
    }
  }

  CheckRankData(): void {
    TheCharitsModel.getRewardsStaus(({ data }) => {
      const { total, baccarat, competition, active } = toRecord(data);
      if (this.isValid) this.RedDot.active = [total, baccarat, competition, active].some(isWaiting);
    });
  }

  refreshHallRank(): void {
    const rows = state.TheCharitsData;
    if (!this.isValid || !rows.length) return;
    for (const [place, head] of this.Heads.entries()) {
      const row = rows[place];
      head.active = row !== undefined;
      if (row) showHead(head, row);
    }
  }
}

const isWaiting = (status: unknown): boolean => status === 0 || status === '0';

function showHead(head: Node, { head_url, vip_level }: Sent): void {
  const frame = head.child('Border');
  if (frame) updatePlayerAvatarFrame(head, frame, toNumber(vip_level));
  const picture = head.find('Mask/HeadImage')?.get(Sprite);
  if (!picture) return;
  const url = String(head_url ?? '');
  const isBuiltIn = !Number.isNaN(Number(url));
  showRemote(picture, isBuiltIn ? '' : url, (error) => {
    if (error) console.log('Ranking load head error:', error.message);
  });
  if (isBuiltIn) PopHelper.changeHeadUrl(url, picture);
}
