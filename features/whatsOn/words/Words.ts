import type { WhatsOnCard } from '@/contract/whatsOn';
import type { Strings } from '@/strings/Strings';

/** The texts of what's on, in the reader's language. */
export type Words = Strings['whatsOn'];

/** The parts of a line that are there. */
export const dotted = (...parts: (string | null | undefined | false)[]) => parts.filter(Boolean).join(' · ');

/** Creators may keep their name to themselves: their community then stands for them. */
export const shownName = ({ creator, community }: Pick<WhatsOnCard, 'creator' | 'community'>) =>
  creator.name ?? community.name;
