import { useQuery } from '@tanstack/react-query';

import { publicAssetUrl } from '@/media/publicAssetUrl';

import { publicCommunityQuery, publicCreatorQuery } from './publicCommunity';

/** The few things that a card tells of who runs a community. */
export function useCreatorCard(handle: string) {
  const page = useQuery(publicCommunityQuery(handle)).data;
  const creator = useQuery(publicCreatorQuery(page?.creator.handle)).data;
  return {
    page,
    cover: publicAssetUrl(page?.coverKey),
    photo: publicAssetUrl(creator?.avatarKey),
    tagline: creator?.tagline ?? null,
    years: creator?.experienceYears ?? null,
  };
}
