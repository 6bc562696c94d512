import type { WhatsOnCard } from '@/contract/whatsOn';
import type { Strings } from '@/strings/Strings';

/** The texts of what's on, in the reader's language, and a moment of the day that they call today. */
export type Words = Strings['whatsOn'] & { asOf?: number };

/** Creators may keep their name to themselves: their community then stands for them. */
export const shownName = ({ creator, community }: Pick<WhatsOnCard, 'creator' | 'community'>) =>
  creator.name ?? community.name;
