import { Entry, loop, pressKey, scrollAt, touches } from '#engine';
import { Echoes } from './echoes';
import type { Screen } from './screen';

/** How far one line scrolls, in browsers that report turns of the mouse wheel in lines. */
const LINE = 40;

/** How many presses of the back button reach the game while the page is too busy to prepare for more. */
const RESERVE = 2;

export function takeInput(screen: Screen): void {
  takeTouches(screen);
  takeKeys();
  takeWayBack(screen);
}

/** Finger, pen and mouse alike become touches of the engine. */
function takeTouches(screen: Screen): void {
  const { canvas } = screen;
  const echoes = new Echoes();
  canvas.addEventListener('pointerdown', (e) => {
    if (e.button !== 0) return;
    // follows the finger beyond the edge of the window
    canvas.setPointerCapture(e.pointerId);
    const at = screen.toWorld(e);
    if (!echoes.catchEcho(at, e.timeStamp)) touches.begin(at, e.pointerId);
  });
  canvas.addEventListener('pointermove', (e) => touches.move(screen.toWorld(e), e.pointerId));
  canvas.addEventListener('pointerup', (e) => {
    const at = screen.toWorld(e);
    echoes.release(at);
    touches.end(at, e.pointerId);
  });
  canvas.addEventListener('pointercancel', (e) => touches.cancel(e.pointerId));
  canvas.addEventListener('contextmenu', (e) => e.preventDefault());
  const passive = { passive: true };
  canvas.addEventListener(
    'wheel',
    (e) => {
      const unit = e.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : LINE;
      scrollAt(screen.toWorld(e), e.deltaX * unit, e.deltaY * unit);
    },
    passive,
  );
}

/** Fields and web pages over the canvas get their own keys, except for Tab, which leads to the next field. */
function takeKeys(): void {
  addEventListener('keydown', (e) => {
    if (e.code === 'Tab' && Entry.keys.has('tab')) {
      e.preventDefault();
      loop.guard(() => Entry.keys.emit('tab', e.shiftKey ? -1 : 1));
    }
    const isShortcut = e.ctrlKey || e.metaKey || e.altKey;
    if (e.target === document.body && !e.repeat && !isShortcut) pressKey(e.key);
  });
}

/**
 * A phone's back button closes what is open on top. Where nothing can be closed, the next press leaves the
 * page. Each press uses up one of the entries that the page has added to the browser's history.
 */
function takeWayBack({ canvas }: Screen): void {
  // an older version may have left a text there
  const entries = () => Number(history.state) || 0;
  let left = entries();
  const stay = () => {
    while (left < RESERVE) history.pushState(++left, '');
  };
  // browsers skip entries that a page adds before the player has touched it
  canvas.addEventListener('click', stay);
  addEventListener('popstate', () => {
    const before = left;
    left = entries();
    if (left >= before) return;
    if (pressKey('Escape')) stay();
    else if (left > 0) history.go(-left);
  });
}
