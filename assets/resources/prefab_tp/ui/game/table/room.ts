import { handler } from '#engine';
import { color, lang, picture, roomSign, roundButton, text, tools, wayOut } from '#kit';
import type { TeenPattiUI } from '#src/Game/client/teenpatti/ui/game/TeenPattiUI';

/** The way out, and which table it is. */
export function roomCorner(ui: TeenPattiUI) {
  const BackButton = wayOut(handler(ui, 'onLeaveClicked'));
  const RoomID = text('caption', '');
  const BaseIcon = picture('chip/coin', { width: 20, height: 22, active: false }).node;
  const BaseLabel = text('caption', '');
  const { name, details } = roomSign(
    RoomID,
    text('caption', '·'),
    text('caption', lang('TP_BOOT')),
    BaseIcon,
    BaseLabel,
  );
  const parts = { BackButton, RoomID, PlayingMethod: name, BaseIcon, BaseLabel };
  return { nodes: [BackButton, name, details], parts };
}

export function toolCorner(ui: TeenPattiUI) {
  const RefreshButton = roundButton('blue', 'refresh', { taps: handler(ui, 'onRefreshClicked') });
  const RefreshTime = text('caption', '', { name: 'Time', y: -38, color: color.main });
  RefreshButton.node.add(RefreshTime.node);
  const node = tools(
    RefreshButton,
    roundButton('blue', 'help', { taps: handler(ui, 'onHelpClicked') }),
    roundButton('blue', 'gear', { taps: handler(ui, 'onSettingClicked') }),
  );
  return { node, parts: { RefreshButton, RefreshTime } };
}
