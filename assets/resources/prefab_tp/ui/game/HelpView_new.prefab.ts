import { rules } from './rules';

export default () => rules('HelpView_new');
