import { createContext } from 'react';

/** Whose cards these are. Beside the list of chats that is neither the address's community nor the chosen one. */
export const HubCommunityContext = createContext<string | null>(null);
