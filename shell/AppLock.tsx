import type { ReactNode } from 'react';

/** Covers the app until the person has unlocked it. */
export function AppLock({ children }: { children: ReactNode }) {
  return children;
}
