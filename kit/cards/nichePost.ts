import { createContext, useContext } from 'react';

export interface NichePost {
  /** The post's own words; null when it has none or they repeat its title. */
  body: string | null;
  /** Its author is the person themselves, and on the community's staff. */
  own: boolean;
  chat: boolean;
}

/** The post that a niche card is drawn for. */
export const NichePostContext = createContext<NichePost | null>(null);
export const useNichePost = () => useContext(NichePostContext);

/** True on a post's own page, where its card has more room. */
export const PostPageContext = createContext(false);

/** Around a list whose posts may be answered with a fix. */
export const ClinicContext = createContext<{ communityId: string; groupId: string } | null>(null);
