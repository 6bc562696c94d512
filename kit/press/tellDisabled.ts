import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

/** The phone tells people by itself that a control is disabled, also one that answers a press with what is missing. */
export const tellDisabled = (_isOff: boolean, _isHeld: boolean, ref: Ref<ViewInstance> | undefined) => ref;
