/** What was read before this came from the phone's store. */
export const STARTED_AT = Date.now();

let painted = false;
let announce: () => void;
const paint = new Promise<void>((resolve) => {
  announce = resolve;
});

/** Resolves once the first screen is on the display. Work that can wait starts here. */
export const afterFirstPaint = () => paint;

export const hasFirstPainted = () => painted;

export function notePainted() {
  painted = true;
  announce();
}
