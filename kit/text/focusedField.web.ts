/** The text field that has the focus now. */
export function focusedField(): unknown {
  const { activeElement } = document;
  return activeElement?.matches('input, textarea, [contenteditable]') ? activeElement : null;
}

/** Takes the focus from this field, if it still has it, and the keyboard with it. */
export function calmField(field: unknown) {
  if (field instanceof HTMLElement && document.activeElement === field) field.blur();
}
