/** The page brings its own cover. */
export const keepSplash = () => undefined;

/** The picture of home. The page's own script knows what was pressed in it. */
type Shot = HTMLElement & { pressAgain?: () => void };

export function hideSplash() {
  const shot = document.getElementById('zm-shot') as Shot | null;
  document.getElementById('zm-splash')?.remove();
  shot?.pressAgain?.();
}
