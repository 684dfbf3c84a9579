import { handler, type Part, SkeletonPlayer, type Timelines } from '#engine';
import { button, color, group, lang, picture, roundButton, text } from '#kit';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';

const X = -408;

/** The left side: what is promised, and all ways to invite a friend. */
export function invitation(ui: ReferAndEarn) {
  const promise = text('label', lang('REFER_PROMISE'), {
    y: -154,
    width: 304,
    lines: 1,
    size: 19,
    weight: 700,
  });
  const alcove = picture('refer/alcove', { x: X, y: 86 }, envelope(), promise);
  const Link = text('label', '', { x: -150, width: 250, lines: 1, align: 'left' });
  const copy = roundButton('blue', 'copy', { x: 140, width: 46, taps: handler(ui, 'onCopyLinkClick') });
  const place = { y: -201, width: 163, height: 54, size: 20 };
  const shares = group(
    'shares',
    { x: X },
    picture('ui/field', { y: -135, width: 340, height: 54 }, Link, copy),
    button('blue', lang('REFER_SHARE_WHATSAPP'), {
      ...place,
      x: -88,
      glyph: sign('W', 0x1fa463),
      taps: handler(ui, 'onWhatsappClick'),
    }),
    button('blue', lang('REFER_SHARE_FACEBOOK'), {
      ...place,
      x: 88,
      glyph: sign('f', 0x2d6fd2),
      taps: handler(ui, 'onFaceBookClick'),
    }),
    button('gold', lang('REFER_SHARE_SHARE'), { y: -272, width: 340, taps: handler(ui, 'onShareClick') }),
  );
  return { alcove, shares, Link };
}

const sign = (letter: string, ground: number): Part =>
  picture(
    'white/circle',
    { width: 32, height: 32, color: ground },
    text('button', letter, { size: 22, weight: 800, color: color.white }),
  );

/** The card slides out of the envelope as the page opens. */
const opening: Timelines = {
  open: { length: 0.9, tracks: { card: { y: { 0: -90, 0.3: -90, 0.9: [0, 'backOut'] } } } },
};
function envelope(): Part {
  const parts = ['back', 'card', 'front', 'seal'].map((name) => picture(`refer/envelope-${name}`, { name }));
  const whole = group('envelope', { y: -86, scale: 0.66 }, ...parts);
  whole.attach(SkeletonPlayer, { animations: opening, autoplay: 'open' });
  return whole;
}
