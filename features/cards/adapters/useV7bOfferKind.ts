import { useQuery } from '@tanstack/react-query';

import type { OfferCardData } from '@/contract/offers';
import { courseQuery } from '@/core/queries/courses';
import { marketProductQuery } from '@/core/queries/market';

import { isAudioPack } from './isAudioPack';
import { useNiche } from './useNiche';

const FRESH_MS = 60_000;

/** The card that an offer becomes in its community's niche: null for none, nothing while that is not known. */
export function useV7bOfferKind(communityId: string | null, offer: OfferCardData | null | undefined) {
  const { niche, pending } = useNiche(communityId);
  const id = offer?.id ?? '';
  const isTrip = offer?.kind === 'event' && offer.event?.trip === true;
  const isDigital = offer?.kind === 'product' && offer.product?.physical === false;
  const isCourse = offer?.kind === 'course';
  const mayBeAudio = isCourse && niche === 'wellness';
  const mayBeGuide = isDigital && (niche === 'travel' || niche === 'lifestyle_fashion');
  const course = useQuery({ ...courseQuery(id), enabled: mayBeAudio, staleTime: FRESH_MS });
  const product = useQuery({
    ...marketProductQuery(communityId ?? '', id),
    enabled: mayBeGuide,
    staleTime: FRESH_MS,
  });

  if (!offer || !(isTrip || isDigital || isCourse)) return null;
  if (pending || (mayBeAudio && course.isPending) || (mayBeGuide && product.isPending)) return undefined;
  if (isTrip) return niche === 'wellness' ? 'retreat' : 'trip';
  if (mayBeAudio) return course.data && isAudioPack(course.data) ? 'guidedAudio' : null;
  if (!mayBeGuide) return null;
  const words = `${product.data?.category ?? ''} ${offer.title}`;
  if (niche === 'travel') return /itinerar/i.test(words) ? null : 'mapGuide';
  return /look ?book/i.test(words) ? 'lookbook' : null;
}
