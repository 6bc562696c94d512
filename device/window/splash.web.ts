/** The page brings its own cover. */
export const keepSplash = () => undefined;

/** The picture of home. The page's own script knows what was pressed in it. */
type Shot = HTMLElement & { pressAgain?: () => void };

const LOOK_MS = 50;
const GIVE_UP_MS = 15_000;

/** A spinner has no words. */
const isThere = () => !!document.getElementById('root')?.innerText.trim();

function uncover() {
  const shot = document.getElementById('zm-shot') as Shot | null;
  document.getElementById('zm-splash')?.remove();
  shot?.pressAgain?.();
}

/** The cover stays until there is something to read: the page's own code may still be on its way. */
export function hideSplash() {
  const giveUp = Date.now() + GIVE_UP_MS;
  const look = () => {
    if (isThere() || Date.now() > giveUp) uncover();
    else setTimeout(look, LOOK_MS);
  };
  look();
}
