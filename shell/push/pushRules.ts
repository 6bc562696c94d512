/**
 * Builds the style sheet that animates pages in a browser and adds it to the document's head on
 * first use. The selectors match the attributes that PushSlide sets through dataSet, and the value
 * of data-zm-push picks the keyframes.
 */
const WEB_PUSH_MS = 200;
const WEB_PUSH_TRAVEL = 14;

const on = (...moves: string[]) => moves.map((move) => `[data-zm-push="${move}"]`).join(',');
const fade = (name: string, from: number) => `@keyframes ${name}{from{opacity:${from}}to{opacity:1}}`;
const slide = (name: string, from: number, x: number) =>
  `@keyframes ${name}{from{opacity:${from};transform:translateX(${x}px)}to{opacity:1;transform:none}}`;
const play = (selector: string, name: string) =>
  `${selector}{animation:${name} ${WEB_PUSH_MS}ms cubic-bezier(.2,.8,.3,1) backwards}`;

/**
 * Order matters: the media block repeats selectors of equal weight, so its slides win only by
 * coming later. Wider windows, and people who want less motion, keep the plain fade. The last
 * string also closes the media block.
 */
const rules = [
  fade('zm-fade', 0.35),
  fade('zm-fade-b', 0.5),
  slide('zm-in', 0.35, WEB_PUSH_TRAVEL),
  slide('zm-back', 0.5, -WEB_PUSH_TRAVEL),
  play(on('in', 'back-a'), 'zm-fade'),
  play(on('back-b'), 'zm-fade-b'),
  '@media (max-width:767px) and (prefers-reduced-motion:no-preference){',
  play(on('in'), 'zm-in'),
  play(on('back-a', 'back-b'), 'zm-back'),
  '[data-zm-push-wrap]{overflow:hidden}}',
];

/**
 * Shared by all callers, so that many mounted pages add one sheet between them.
 */
let isThere = false;

/** Puts the rules into the page, once. */
export function usePushRules() {
  if (isThere) return;
  isThere = true;
  const sheet = document.createElement('style');
  sheet.dataset.zm = 'push';
  sheet.textContent = rules.join('\n');
  document.head.append(sheet);
}
