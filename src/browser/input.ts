import { Entry, loop, pressKey, scrollAt, touches } from '#engine';
import { Echoes } from './echoes';
import type { Screen } from './screen';

/** What a turn of the wheel counts in browsers that tell it in lines. */
const LINE = 40;

/** So many presses of the way back reach the game, also while the page is too busy to ask for more. */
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
    // goes on beyond the edge of the window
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

/** A field or a page that lies over the canvas has its keys to itself, but for the way to the next field. */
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
 * A phone's way back closes what is open on top. Where nothing can be closed, a second one leaves the page. Each press
 * takes one of the page's entries off the browser's history.
 */
function takeWayBack({ canvas }: Screen): void {
  // an older version has left texts there
  const entries = () => Number(history.state) || 0;
  let left = entries();
  const stay = () => {
    while (left < RESERVE) history.pushState(++left, '');
  };
  // browsers pass over what a page adds before it has been touched
  canvas.addEventListener('click', stay);
  addEventListener('popstate', () => {
    const before = left;
    left = entries();
    if (left >= before) return;
    if (pressKey('Escape')) stay();
    else if (left > 0) history.go(-left);
  });
}
