import type { PublicCommunityHit } from '@/contract/search';

/** Communities on the person's topics first, the largest before the others. */
export const suggested = (found: readonly PublicCommunityHit[], topics: readonly string[]) => {
  const fits = ({ niche }: PublicCommunityHit) => Number(niche !== null && topics.includes(niche));
  return found.toSorted((a, b) => fits(b) - fits(a) || b.memberCount - a.memberCount);
};
