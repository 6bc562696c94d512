/** Gives a control the keys, unless another one has them. The page around it, which they would scroll, makes way. */
export function focusIfFree(control: unknown) {
  if (!(control instanceof HTMLElement)) return;
  const now = document.activeElement;
  if (now && !now.contains(control) && now.checkVisibility()) return;
  // Its ring is for those who use keys.
  const showRing = () => void (control.style.outline = '');
  for (const event of ['keydown', 'blur']) control.addEventListener(event, showRing, { once: true });
  control.style.outline = 'none';
  control.focus({ preventScroll: true });
}
