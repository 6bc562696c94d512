import type { Insets } from 'react-native';

import { PRESS_IN_MS, PRESS_OUT_MS, pressedLook, type PressFeel, ROUND_TINT, ROW_TINT } from './pressFeel';

const flat = (tint: string) => `background-image:linear-gradient(${tint},${tint})`;

function active(feel: PressFeel) {
  const { scale, opacity } = pressedLook(1, feel, false);
  return [
    `[data-press="${feel}"]:active{transform:scale(${scale});filter:opacity(${opacity});transition-duration:${PRESS_IN_MS}ms}`,
    `[data-press="${feel}"][data-press-still="1"]:active{transform:none}`,
  ];
}

/** Clear of the corners of a card. */
const RING_RADIUS = 20;

const rules = [
  `[data-press]{transition:transform ${PRESS_OUT_MS}ms ease-out,filter ${PRESS_OUT_MS}ms ease-out}`,
  ...active('control'),
  ...active('wide'),
  `[data-press="row"]:active,[data-press="wide"]:active{${flat(ROW_TINT.light)}}`,
  `[data-press="row"][data-press-tone="d"]:active,[data-press="wide"][data-press-tone="d"]:active{${flat(ROW_TINT.dark)}}`,
  `[data-press="round"]:active{filter:brightness(0.92);transition-duration:${PRESS_IN_MS}ms}`,
  `[data-press="round"][data-press-tone="d"]:active{filter:none;${flat(ROUND_TINT)}}`,
  // Rows reach to the edge of what holds them, which would cut off a ring around them.
  `:is([data-press="row"],[data-press="wide"]):focus-visible{outline:none}`,
  `:is([data-press="row"],[data-press="wide"]):focus-visible::after{content:"";position:absolute;inset:2px;z-index:1;border:2px solid #4F7BFE;border-radius:${RING_RADIUS}px;pointer-events:none}`,
  '@media (prefers-reduced-motion:reduce){[data-press]:active{transform:none}}',
];

let sheet: HTMLStyleElement | null = null;
const slops = new Set<string>();

function styleElement() {
  if (sheet) return sheet;
  sheet = document.createElement('style');
  sheet.dataset.zm = 'press';
  sheet.textContent = rules.join('\n');
  document.head.append(sheet);
  return sheet;
}

/** Puts the rules into the page, once. */
export const usePressRules = () => void styleElement();

/** Browsers know no hit slop: an unseen box around the control takes the touches beside it. */
export function slopName(slop: Insets | number | null | undefined) {
  if (!slop) return undefined;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  const name = [top, right, bottom, left].join(' ');
  if (name === '0 0 0 0') return undefined;
  if (!slops.has(name)) {
    slops.add(name);
    const inset = [top, right, bottom, left].map((side) => `${-side}px`).join(' ');
    styleElement().append(`\n[data-slop="${name}"]::before{content:"";position:absolute;inset:${inset}}`);
  }
  return name;
}
