/**
 * Gives a control, or the first one in a box, the keys, unless another one has them. The page around it, which they
 * would scroll, makes way.
 */
export function focusIfFree(part: unknown) {
  if (!(part instanceof HTMLElement)) return;
  const control = part.matches('button') ? part : (part.querySelector('button') ?? part);
  const now = document.activeElement;
  if (now && !now.contains(control) && now.checkVisibility()) return;
  // Its ring is for those who use keys.
  const showRing = () => void (control.style.outline = '');
  for (const event of ['keydown', 'blur']) control.addEventListener(event, showRing, { once: true });
  control.style.outline = 'none';
  control.focus({ preventScroll: true });
}
