import { vi } from 'vitest';
import { packaged } from '#assets/index';
import { type Asset, assets, type Component, type Done, type Node } from '#engine';
import { everywhere, group } from '#kit';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { endRun } from '../engine/restart';
import type { HeadlessPorts } from './ports';
import { type StartOptions, settled, show, useHeadless } from './testing';

export interface EmptyLobby {
  readonly device: HeadlessPorts;
  readonly ui: Node;
  readonly top: Node;
  /** The short messages that the player has seen. */
  readonly tips: string[];
  /** Requests over the socket, by name, with their data. */
  readonly sent: [string, unknown][];
}

/** Starts the client with its texts, in a scene with empty layers: for panels that are opened by path. */
export async function emptyLobby(
  options: StartOptions & { readonly isCash?: boolean } = {},
): Promise<EmptyLobby> {
  endRun();
  vi.spyOn(console, 'log').mockReturnValue();
  const tips: string[] = [];
  const sent: [string, unknown][] = [];
  vi.spyOn(PopHelper.prototype, 'showTips').mockImplementation((text) => void tips.push(text));
  vi.spyOn(NetHelper.prototype, 'send').mockImplementation(({ m, f, d }) => void sent.push([`${m}.${f}`, d]));

  const device = useHeadless(options);
  assets.use(packaged);
  Object.assign(GlobalValue.getInstance(), {
    isCashGame: options.isCash ?? true,
    WalletUrl: 'https://wallet/',
    ServiceUrl: 'https://help',
  });
  ConfigHelper.Instance.loadAllConfig('config', undefined, () => LanguageModel.Instance.Init());
  const layer = (name: string) => group(name, everywhere());
  const [back, ui, top] = [layer('Background'), layer('UILayer'), layer('TopLayer')];
  show(back, ui, top);
  UIHelper.Instance.setLayers(back, ui, top);
  await settled();
  return { device, ui, top, tips, sent };
}

/** Makes the resource whose path ends like this fail to load. */
export const withoutResource = (end: string): void =>
  intercept(end, (_, done) => done(new Error('offline'), null));
/** Holds back the resource whose path ends like this until the returned function is called. */
export function lateResource(end: string): () => void {
  let arrive = (): void => {};
  intercept(end, (load) => (arrive = load));
  return () => arrive();
}
function intercept(end: string, ask: (load: () => void, done: Done<Asset>) => void): void {
  const { loadRes } = ResLoader.prototype;
  vi.spyOn(ResLoader.prototype, 'loadRes').mockImplementation(function (
    this: ResLoader,
    path: string,
    ...rest: unknown[]
  ) {
    const load = () => Reflect.apply(loadRes, this, [path, ...rest]);
    const done = rest.at(-1);
    if (path.endsWith(end) && typeof done === 'function') ask(load, (...result) => done(...result));
    else load();
  });
}

/** The component of that class on the screen, which must be there. */
export function shown<T extends Component>({ ui, top }: EmptyLobby, type: abstract new () => T): T {
  const found = top.getBelow(type) ?? ui.getBelow(type);
  if (!found) throw new Error(`no ${type.name} is open`);
  return found;
}

/** Opens a page of an asset bundle. */
export async function openPage<T extends Component>(
  lobby: EmptyLobby,
  bundle: string,
  path: string,
  type: abstract new () => T,
): Promise<T> {
  assets.openBundle(bundle, () => {});
  await settled();
  UIHelper.Instance.addMaskLayerBundle(bundle, path);
  await settled();
  return shown(lobby, type);
}
