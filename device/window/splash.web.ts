/** The page brings its own cover. */
export const keepSplash = () => undefined;

/** What was pressed in the picture of home: the page's own script notes it there. */
interface EarlyPress {
  x: number;
  y: number;
  text: string;
}

/** A count may have changed since the picture was taken; a sum of money may not. */
const wordsOf = (text: string) => (text.includes('₹') ? text : text.replace(/\d+\+?/g, '')).trim();

/** Presses what was pressed in the picture, if the same thing stands there now. */
function pressAgain({ x, y, text }: EarlyPress) {
  const control = document.elementFromPoint(x, y)?.closest<HTMLElement>('a, button, [tabindex="0"]');
  const words = wordsOf(text);
  if (control && words && wordsOf(control.textContent) === words) control.click();
}

export function hideSplash() {
  const press = document.getElementById('zm-shot')?.dataset.press;
  document.getElementById('zm-splash')?.remove();
  if (press) pressAgain(JSON.parse(press) as EarlyPress);
}
