import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

/** What had the keys last. */
let last: EventTarget | null = null;
document.addEventListener('focusin', ({ target }) => void (last = target));

/** A browser takes the keys from a button that is disabled while it works. It gets them back if nothing else has them. */
function giveKeysBack(button: HTMLButtonElement) {
  if (last === button && document.activeElement === document.body) button.focus({ preventScroll: true });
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
    if (button && !isHeld) giveKeysBack(button);
    if (typeof ref === 'function') ref(view);
    else if (ref) ref.current = view;
  };
