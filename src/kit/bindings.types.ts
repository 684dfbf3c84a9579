import { Component, handler, type Label, type Node, script } from '#engine';
import { button, group, lang, text } from '#kit';

/** Never runs: lists mistakes in a prefab that the type check has to find. */
class Screen extends Component {
  Title!: Label;
  Panel!: Node;
  speed = 1;
  onClose(): void {}
}

export function mistakes(): void {
  const ui = new Screen();
  const Title = text('heading', lang('PROMPT_NOTICE'));
  const Panel = group('Panel');
  script(Panel, ui, { Title, Panel });
  script(Panel, ui, { Title, Panel, speed: 2 });

  // @ts-expect-error a node that the component needs is missing
  script(Panel, ui, { Title });
  // @ts-expect-error a button is no label
  script(Panel, ui, { Title: button('gold', 'Play'), Panel });
  // @ts-expect-error the component has no such field
  script(Panel, ui, { Title, Panel, Footer: Panel });
  // @ts-expect-error the component has no such method
  handler(ui, 'onOpen');
  // @ts-expect-error there is no such sign
  button('gold', 'Play', { glyph: 'plsu' });
}
