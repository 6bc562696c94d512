import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';

/** The phone has its back button. */
export const useEscape = (_close: () => void): Ref<ViewInstance> | undefined => undefined;
