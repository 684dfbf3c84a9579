import { script } from '#engine';
import { group, picture } from '#kit';
import { Chip } from '#src/Game/client/component/Chip';

export default () => {
  const Chap_Icon = picture('', { width: 52, height: 58 });
  return script(group('Chip', { width: 47, height: 43 }, Chap_Icon), Chip, { Chap_Icon });
};
