import type { ReactNode } from 'react';

/** The browser moves the page out of the keyboard's way by itself. */
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;
