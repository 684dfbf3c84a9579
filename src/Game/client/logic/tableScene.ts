import type { Node } from '#engine';
import type { NetworkDelay } from '#src/Game/client/component/NetworkDelay';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { HearBeat } from '#src/Game/fromework/net/HearBeat';
import { calling } from '../global/calling';
import { SoundPath, UIPath } from '../global/enum/game/Const';
import { PopHelper } from '../global/PopHelper';

interface TableScene {
  readonly Background: Node;
  readonly UILayer: Node;
  readonly TopLayer: Node;
}

interface TableOptions {
  /** null stops the music. Without this field, the music goes on. */
  readonly music?: SoundPath | null;
  /** How the paths of the table's own effects begin, below `sound/`. They are loaded before the music. */
  readonly effects?: readonly string[];
  /** Whether the banner with the jackpot's winners appears over the table. */
  readonly jackpot?: boolean;
  /** Shows the network's delay, at all times or only when it is slow. */
  readonly delay?: 'always' | 'slow';
}

/** zIndex of the table and of the network's delay in the layer of the screens, which open above both. */
export const TABLE_Z = 0;
const DELAY_Z = 1;

/** What the scene of every table does when it loads. */
export function prepareTable(
  scene: TableScene,
  { music, effects = [], jackpot, delay }: TableOptions = {},
): void {
  const { Background, UILayer, TopLayer } = scene;
  if (music !== undefined) AudioHelper.Instance.stopBGM();
  for (const path of Object.values(SoundPath)) {
    const isOwn = ['common/', ...effects].some((start) => path.startsWith(`sound/${start}`));
    if (isOwn) AudioHelper.Instance.preload(path);
  }
  if (music) AudioHelper.Instance.playBGM(music);
  HearBeat.Instance.intervalTime = 5000;
  UIHelper.Instance.setLayers(Background, UILayer, TopLayer);
  if (jackpot) PopHelper.Instance.addDozoZoduMarquee(TopLayer);
  if (delay)
    UIHelper.Instance.addLayer(UIPath.NetworkDelay, calling<NetworkDelay>('init', delay === 'slow'), DELAY_Z);
}
