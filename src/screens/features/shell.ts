import { panel, type Screens, scene } from '../ways';

export default {
  'shell-menu': scene('First', 'CallBreak'),
  'call-break': scene('CallBreak', 'Arrow'),
  'shell-slot': scene('SlotGame', 'Spin'),
  'shell-solitaire': scene('Solitaire', 'StackShow'),
  'shell-rummy': scene('Rummy', 'OpenDeck'),
  'shell-second': scene('Second', 'OpenDeck'),
  'shell-patti': scene('Teenpatti', 'Pot'),
  'shell-holdem': scene('TexasPoker', 'Pot'),
  'shell-ludo': scene('LuDo', 'kuang'),
  'shell-ludo-result': panel('prefab/Shell/gameOver'),
} satisfies Screens;
