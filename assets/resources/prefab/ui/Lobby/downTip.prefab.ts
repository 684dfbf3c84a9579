import { InputBlocker, script } from '#engine';
import { group, picture, text } from '#kit';
import { BundleLoading } from '#src/Game/fromework/component/BundleLoading';

export default () => {
  const veil = picture('white/round', {
    color: 0x030c17,
    opacity: 168,
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  });
  const spinner = picture('ui/arc', { name: 'zhuan', width: 72, height: 72 });
  const percent = text('caption', '99%', { name: 'txt', weight: 700 });
  const root = group('downTip', { width: 150, height: 150 }, veil, spinner, percent);
  root.attach(InputBlocker);
  return script(root, BundleLoading, { label: percent });
};
