import { createContext } from 'react';

/** Whose cards these are. Beside the list of chats that is neither the address's community nor the chosen one. */
export const HubCommunityContext = createContext<string | null>(null);

/** Opens the post's menu. The innermost surface takes a touch, so each one of a card hands its long press here. */
export const CardHoldContext = createContext<(() => void) | undefined>(undefined);
