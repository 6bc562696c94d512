/** Gives a control the keys, unless another one has them. The page around it, which they would scroll, makes way. */
export function focusIfFree(control: unknown) {
  if (!(control instanceof HTMLElement)) return;
  const now = document.activeElement;
  if (!now || now.contains(control) || !now.checkVisibility()) control.focus({ preventScroll: true });
}
