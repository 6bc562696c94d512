import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

/** A browser takes the keys from a button that is disabled; the one that had them while it works gets them back. */
let worksWithKeys: HTMLButtonElement | null = null;

function keepKeys(button: HTMLButtonElement, isHeld: boolean) {
  const { activeElement, body } = document;
  if (isHeld && activeElement === button) worksWithKeys = button;
  if (isHeld || worksWithKeys !== button) return;
  worksWithKeys = null;
  if (activeElement === body) button.focus({ preventScroll: true });
}

/**
 * The web's pressable names itself disabled only when it takes no presses. A form's button takes them to show what
 * is missing, and must be told as disabled all the same. `isHeld`: it takes none at all now.
 */
export const tellDisabled =
  (isOff: boolean, isHeld: boolean, ref: Ref<ViewInstance> | undefined) => (view: ViewInstance | null) => {
    const button = view as unknown as HTMLButtonElement | null;
    if (isOff) button?.setAttribute('aria-disabled', 'true');
    else if (!isHeld) button?.removeAttribute('aria-disabled');
    if (button) keepKeys(button, isHeld);
    if (typeof ref === 'function') ref(view);
    else if (ref) ref.current = view;
  };
