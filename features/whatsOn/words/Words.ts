import type { WhatsOnCard } from '@/contract/whatsOn';
import type { Strings } from '@/strings/Strings';

/** The texts of what's on, in the reader's language. */
export type Words = Strings['whatsOn'];

/** Creators may keep their name to themselves: their community then stands for them. */
export const shownName = ({ creator, community }: Pick<WhatsOnCard, 'creator' | 'community'>) =>
  creator.name ?? community.name;
