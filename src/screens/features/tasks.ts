import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { page, type Screens } from '../ways';

const { SevenDaysTask } = BundleConfig;

export default {
  tasks: { ...page(SevenDaysTask, UIPath.SevenDaysTask), account: 'thirdDay' },
  'tasks-daily': { ...page(SevenDaysTask, UIPath.WeekDaysTask), account: 'busy' },
} satisfies Screens;
