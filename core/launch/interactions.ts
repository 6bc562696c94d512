/** An interaction whose end was never told counts as over after this time. */
const LONGEST_MS = 3000;

const running = new Set<object>();
const waiting = new Set<() => void>();
let check: ReturnType<typeof setTimeout> | undefined;

function look() {
  check = undefined;
  if (running.size) return;
  const callbacks = [...waiting];
  waiting.clear();
  for (const callback of callbacks) callback();
}

const lookSoon = () => {
  check ??= setTimeout(look, 0);
};

/** Something moves on the display that optional work must not disturb. Gives what to call when it is still. */
export function beginInteraction() {
  const interaction = {};
  const end = () => {
    clearTimeout(timer);
    running.delete(interaction);
    lookSoon();
  };
  const timer = setTimeout(end, LONGEST_MS);
  running.add(interaction);
  return end;
}

/** Calls back when nothing moves any more, never at once. Gives the function that calls it off. */
export function afterInteractions(callback: () => void) {
  const call = () => callback();
  waiting.add(call);
  lookSoon();
  return () => {
    waiting.delete(call);
  };
}
