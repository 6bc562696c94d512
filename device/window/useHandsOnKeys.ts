import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

/** Fingers need no place to go on from. */
export const useHandsOnKeys = (): Ref<ViewInstance> | undefined => undefined;
