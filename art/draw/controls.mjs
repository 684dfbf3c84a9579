// Fields, switches and progress bars.
import { frame } from './frame.mjs';
import { fade, well } from './panels.mjs';
import { circle, inset, path, rect } from './svg.mjs';
import { color, goldRim, ink, tokens } from './tokens.mjs';

const { input, toggle, progress } = tokens;
const goldFace = tokens.button.kinds.gold.face;
const pill = (h) => [h / 2 + 1, h / 2 - 1, h / 2 + 1, h / 2 - 1];

const progressFaces = {
  gold: ['#FFE58C', '#FFB52E', '#E8830F'],
  teal: ['#8FF5E4', '#27BFB2', '#0A6C70'],
  ruby: [color.ruby[300], color.ruby[400], color.ruby[600]],
};

export const controls = [
  field('ui/field', input.stroke, 1.8),
  field('ui/field-focus', input.focus, tokens.stroke.focus),
  field('ui/field-error', input.error, tokens.stroke.focus),

  frame('ui/switch', [56, 48], (box) => well(box, 24, 0.75), { slice: pill(48) }),
  frame('ui/switch-on', [48, 40], drawSwitchOn, { slice: pill(40) }),
  frame('ui/toggle', [toggle.w, toggle.h], (box) => drawToggle(box, toggleOff)),
  frame('ui/toggle-on', [toggle.w, toggle.h], (box) => drawToggle(box, toggleOn)),
  frame('ui/check', [tokens.check, tokens.check], (box) => drawCheck(box, 'none', '#5F93B3')),
  frame('ui/check-on', [tokens.check, tokens.check], (box) => [
    drawCheck(box, ['#FFE58C', '#F39A1B'], '#FFF6CF'),
    tick(19, 19, 0.68, '#4A1E00'),
  ]),

  ...progress.h.flatMap((h, index) => bar(`ui/progress${index ? '-low' : ''}`, h)),
];

function field(name, stroke, strokeWidth) {
  const draw = (box) => [
    rect(box, 14, { fill: input.fill }),
    rect([2, 2, box[2] - 4, 12], 12, { fill: fade('#000000', 0.45) }),
    rect(inset(box, 1), 13, { fill: 'none', stroke, strokeWidth }),
  ];
  return frame(name, [40, input.h[1]], draw, { slice: 16 });
}

function drawSwitchOn(box) {
  return [
    rect(box, 20, { fill: goldRim }),
    rect(inset(box, 2), 18, { fill: goldFace }),
    rect([8, 4, box[2] - 16, 12], 8, { fill: '#FFFFFF', opacity: 0.4 }),
  ];
}

const toggleOff = {
  track: input.fill,
  edge: '#4F7C98',
  knobX: 21,
  rim: ['#C9D8E3', '#7C95A8'],
  face: ['#EDF3F7', '#A9BDCB'],
};
const toggleOn = {
  track: toggle.on,
  edge: '#8FF0C4',
  knobX: toggle.w - 21,
  rim: goldRim,
  face: ['#FFF1B8', '#FFC247'],
  mark: '#6A3406',
};

function drawToggle(box, { track, edge, knobX, rim, face, mark }) {
  return [
    rect(box, 21, { fill: track }),
    rect(inset(box, 1), 20, { fill: 'none', stroke: edge, strokeWidth: 1.8, opacity: 0.8 }),
    circle(knobX, 24, toggle.knob, { fill: ink, opacity: 0.4 }),
    circle(knobX, 21, toggle.knob, { fill: rim }),
    circle(knobX, 21, toggle.knob - 3, { fill: face }),
    mark ? tick(knobX, 21, 0.46, mark) : '',
  ];
}

const drawCheck = (box, fill, stroke) => [
  rect(box, 8, { fill: input.fill }),
  rect(inset(box, 1), 7, { fill, stroke, strokeWidth: 2 }),
];

const tick = (x, y, scale, stroke) =>
  path(`M${x - 14 * scale} ${y + scale}l${10 * scale} ${10 * scale}l${18 * scale} ${-21 * scale}`, {
    fill: 'none',
    stroke,
    strokeWidth: 7 * scale,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  });

function bar(name, h) {
  const inner = h - 2 * progress.pad;
  const ends = (height) => [height / 2 + 1, 0, height / 2 + 1, 0];
  const track = (box) => [
    rect(box, h / 2, { fill: color.well }),
    rect(inset(box, 1), h / 2, { fill: 'none', stroke: '#4F8DB3', strokeWidth: 1.6, opacity: 0.8 }),
  ];
  const filled = (fill) => (box) => [
    rect(box, inner / 2, { fill }),
    rect([5, 2, box[2] - 10, inner * 0.3], 3, { fill: '#FFFFFF', opacity: 0.5 }),
  ];
  return [
    frame(name, [h + 8, h], track, { slice: ends(h) }),
    ...Object.entries(progressFaces).map(([kind, face]) =>
      frame(`${name}-${kind}`, [inner + 8, inner], filled(face), { slice: ends(inner) }),
    ),
  ];
}
