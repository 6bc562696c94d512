/** A browser sends the cursor to the end when the text of a field is rewritten. Call this while it is edited. */
export function keepCursor(placeOf: (typed: string, cursor: number) => number) {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement) || field.selectionEnd === null) return;
  const at = placeOf(field.value, field.selectionEnd);
  // By then the new text stands in the field.
  queueMicrotask(() => field.setSelectionRange(at, at));
}
