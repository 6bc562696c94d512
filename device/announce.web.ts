const STAYS_MS = 10_000;
/** A log is heard from the first line that comes after it. */
const HEARD_MS = 100;

let log: HTMLElement | undefined;

function openLog() {
  const box = document.createElement('div');
  box.setAttribute('role', 'log');
  box.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(box);
  return box;
}

/** Says what has just come to those who hear the app. */
export function announce(text: string) {
  log ??= openLog();
  const line = document.createElement('p');
  line.textContent = text;
  setTimeout(() => log?.append(line), HEARD_MS);
  setTimeout(() => line.remove(), STAYS_MS);
}
