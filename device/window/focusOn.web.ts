import { isField } from './focusPage.web';

/** Leads the keys, and whoever listens, to a part of the page. Who writes in a field meanwhile goes on writing. */
export function focusOn(part: unknown) {
  if (!(part instanceof HTMLElement) || (document.activeElement && isField(document.activeElement))) return;
  part.tabIndex = -1;
  part.style.outline = 'none';
  part.focus({ preventScroll: true });
}
