import type { ReactNode } from 'react';

import { KeyboardProvider } from '@/device/window/KeyboardProvider';

/** Lets every screen know of the keyboard. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider>{children}</KeyboardProvider>
);
