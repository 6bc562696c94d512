import { createContext, useContext } from 'react';

/** Among the bubbles, or over the whole width of a channel. */
export type HubVariant = 'chat' | 'channel';

export const HubVariantContext = createContext<HubVariant>('channel');
export const useHubVariant = () => useContext(HubVariantContext);
export const useHubCompact = () => useHubVariant() === 'chat';
