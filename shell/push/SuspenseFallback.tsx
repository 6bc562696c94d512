import { createContext, type ReactNode, use } from 'react';

/** The shape of what comes, for a page that takes a moment to be drawn; nothing for others. */
export const WaitingShape = createContext<ReactNode>(null);

/** Stands where a page's code is on its way. In a browser the router gets it in place of its own. */
export const SuspenseFallback = () => use(WaitingShape);
