/** Leads the keys, and whoever listens, to a part of the page. */
export function focusOn(part: unknown) {
  if (!(part instanceof HTMLElement)) return;
  part.tabIndex = -1;
  part.style.outline = 'none';
  part.focus({ preventScroll: true });
}
