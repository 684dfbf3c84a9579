import { Component, handler, script } from '#engine';
import { column, group, lang, panel, picture, popUp, text } from '#kit';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

const WIDTH = 640;

export default () => {
  const help = new Help();
  const close = handler(help, 'onClose');
  const steps = ['BLAST_HELP_1', 'BLAST_HELP_2', 'BLAST_HELP_3', 'BLAST_HELP_4'].map((id, index) => {
    const words = text('body', lang(id), { x: 64 - WIDTH / 2, width: WIDTH - 70, align: 'left' });
    const number = text('row', String(index + 1), { weight: 800, color: 0x4a1e00 });
    const disc = picture('ui/round-gold', { x: 24 - WIDTH / 2, width: 42, height: 42 }, number);
    return group('Step', { width: WIDTH, height: Math.max(56, words.node.height) }, disc, words);
  });
  const box = panel('form', { title: lang('BLAST_HELP'), close }, column({ gap: 18, y: -10 }, ...steps));
  return script(popUp('BlastHelp', { outside: close }, box), help, {});
};

class Help extends Component {
  onClose(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
