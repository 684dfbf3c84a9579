import { handler, script } from '#engine';
import { button, group, picture, row, sceneRoot } from '#kit';
import { TestScene } from '#src/Game/client/logic/TestScene';

/** For developers: how chips lie on the areas of a betting room. */
export default () => {
  const ui = new TestScene();
  const areas = [-320, 0, 320].flatMap((x) =>
    [130, -90].map((y) => picture('ui/well', { x, y, width: 280, height: 190 })),
  );
  const TestOddsArea = group('Areas', {}, ...areas);
  const ChipLayer = group('Chips');
  const TestChip = picture('chip/100', { scale: 0.5, active: false }).node;
  const Bonus = group('Bonus');
  const { canvas } = sceneRoot(
    'table-blue',
    TestOddsArea,
    ChipLayer,
    TestChip,
    Bonus,
    row(
      { y: -290 },
      button('blue', 'Show', { taps: handler(ui, 'onShowClicked') }),
      button('blue', 'Reset', { taps: handler(ui, 'onResetClicked') }),
    ),
  );
  return script(canvas, ui, { Bonus, TestChip, ChipLayer, TestOddsArea });
};
