import { expect, it } from 'vitest';
import { group } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { settled, show } from '#src/headless/testing';
import { openPanel } from './opening';

it('opens a panel once, however often it is tapped, and not over the next scene', async () => {
  const { top } = await emptyLobby();
  openPanel(UIPath.HelpView);
  openPanel(UIPath.HelpView);
  await settled();
  expect(top.children.map(({ name }) => name)).toEqual(['HelpView']);
  openPanel(UIPath.GameSetting);
  const next = [group('Back'), group('UI'), group('Top')] as const;
  show(...next);
  UIHelper.Instance.setLayers(...next);
  await settled();
  expect(next[2].children.length).toBe(0);
});
