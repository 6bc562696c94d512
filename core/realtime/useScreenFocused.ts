import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { use } from 'react';

/** Whether the caller's screen is the one in front; always so outside a navigator. */
export const useScreenFocused = () => use(IsFocusedContext) ?? true;
