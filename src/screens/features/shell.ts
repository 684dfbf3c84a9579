import { scenes } from '#engine';
import { Second } from '#src/Shell/Script/Common/Second';
import { followed, panel, type Screens, scene } from '../ways';

/** The end of a hand of rummy. */
const declared = (wins: boolean) =>
  followed(scene('Rummy', 'OpenDeck'), () => {
    const table = scenes.current.getBelow(Second);
    if (!table) return;
    table.FinishDeckLight.active = wins;
    table.clickDeclearBtn();
  });

export default {
  'shell-menu': scene('First', 'CallBreak'),
  'call-break': scene('CallBreak', 'Arrow'),
  'shell-slot': scene('SlotGame', 'Spin'),
  'shell-solitaire': scene('Solitaire', 'Front'),
  'shell-rummy': scene('Rummy', 'OpenDeck'),
  'shell-rummy-won': declared(true),
  'shell-rummy-lost': declared(false),
  'shell-second': scene('Second', 'OpenDeck'),
  'shell-patti': scene('Teenpatti', 'See'),
  'shell-holdem': scene('TexasPoker', 'Front'),
  'shell-ludo': scene('LuDo', 'kuang'),
  'shell-ludo-result': panel('prefab/Shell/gameOver'),
} satisfies Screens;
