import type { ReactElement } from 'react';

/** The phone takes tabs that are not shown off the display by itself. */
export const ShownScene = ({ children }: { children: ReactElement }) => children;
