import type { ReactNode } from 'react';

interface BelowFoldProps {
  /** About how high it will be. */
  estimate?: number;
  children?: ReactNode;
}

/** Marks what lies below the first screenful. It is drawn with the rest: long pages use lists. */
export const BelowFold = ({ children }: BelowFoldProps) => children;
