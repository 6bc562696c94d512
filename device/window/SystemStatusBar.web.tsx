import type { FunctionComponent } from 'react';

/** A page has no status bar. */
export const SystemStatusBar: FunctionComponent<{ style: 'light' | 'dark' }> = () => null;
