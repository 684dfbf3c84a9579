import { script } from '#engine';
import { pill } from '#kit';
import { Tips } from '#src/Game/client/component/pop/Tips';

export default () => {
  const tip = pill('tip', '', { name: 'Tips' });
  return script(tip, Tips, { Text: tip.label });
};
