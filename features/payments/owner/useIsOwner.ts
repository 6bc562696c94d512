/*
 * Asks `useMay` whether the `creator` right holds for a community.
 */
import { useMay } from '@/core/communities/useMay';

export const useIsOwner = (communityId: string | null | undefined) => useMay(communityId)('creator');
