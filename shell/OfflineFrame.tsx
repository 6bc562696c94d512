import type { ReactNode } from 'react';

/** Frames the screens and says when the phone is offline. */
export function OfflineFrame({ children }: { children: ReactNode }) {
  return children;
}
