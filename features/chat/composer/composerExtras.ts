import type { Href } from 'expo-router';

import { showAlert } from '@/device/alert';
import type { IconName } from '@/kit/icons/glyphNames';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { NicheKey } from '@/kit/theme/niches';
import type { Strings } from '@/strings/stringsFor';

/** A way from the composer to a richer kind of post. */
export interface ComposerExtra {
  key: string;
  icon: IconName;
  kit?: KitIconName;
  label: string;
  meta?: string;
  /** Stands before the composer's own tiles. */
  early?: boolean;
  onPress: () => void;
}

/** Which niche offers which kind of post. */
export const NICHE_TILES = {
  recipe: ['cooking', 'health_nutrition'],
  itinerary: ['travel'],
  activity: ['parenting_kids'],
  review: ['ai_tools', 'gadgets_tech'],
  look: ['lifestyle_fashion', 'beauty'],
  horoscope: ['spiritual_astrology'],
} as const satisfies Record<string, readonly NicheKey[]>;
export type NicheTile = keyof typeof NICHE_TILES;

const STRUCTURED = ['recipe', 'itinerary', 'activity', 'review'] as const;

export const nicheTiles = (niche?: NicheKey | null): ReadonlySet<NicheTile> =>
  new Set(
    (Object.keys(NICHE_TILES) as NicheTile[]).filter((kind) =>
      (NICHE_TILES[kind] as readonly string[]).includes(niche ?? ''),
    ),
  );

interface ExtrasOf {
  communityId: string;
  groupId: string;
  isStaff: boolean;
  niche?: NicheKey | null;
  router: { push: (href: Href) => void };
  en: Strings;
  /** Posts something that the community sells. */
  onFromHub?: () => void;
}

export function composerExtras(options: ExtrasOf): ComposerExtra[] {
  const { communityId, groupId, isStaff, niche, router, en, onFromHub } = options;
  const { types } = en.growth.post;
  const { attach } = en.community;
  const { p25 } = en.nicheB;
  const compose = (kind: string) => () =>
    router.push({
      pathname: '/(app)/community/[id]/growth/compose/[kind]',
      params: { id: communityId, kind, groupId },
    } as unknown as Href);
  if (!isStaff) return [{ key: 'photo', icon: 'camera', label: types.photo, onPress: compose('photo') }];

  const looks = {
    recipe: { kit: 'utensils', label: types.recipe, meta: attach.recipeMeta },
    itinerary: { kit: 'plane', label: types.itinerary, meta: attach.itineraryMeta },
    activity: { kit: 'sparkle', label: p25.activityChoice, meta: attach.activityMeta },
    review: { kit: 'star', label: p25.reviewChoice, meta: attach.reviewMeta },
  } as const;
  const offered = nicheTiles(niche);
  const [first, ...others] = STRUCTURED.filter((kind) => offered.has(kind));

  const extras: ComposerExtra[] = [];
  if (onFromHub)
    extras.push({
      key: 'hub',
      icon: 'grid',
      label: en.offers.tile,
      meta: attach.hubMeta,
      early: true,
      onPress: onFromHub,
    });
  extras.push({
    key: 'live',
    icon: 'video',
    kit: 'video',
    label: en.feed.goLive,
    meta: attach.liveMeta,
    // For this group: an event would be for the whole community, also for those who have not paid to be in here.
    onPress: () =>
      router.push({
        pathname: '/(app)/community/[id]/live/new',
        params: { id: communityId, groupId },
      } as unknown as Href),
  });
  if (first && !others.length)
    extras.push({ key: 'structured', icon: 'coffee', ...looks[first], onPress: compose(first) });
  else if (first) {
    const kinds = [first, ...others];
    const label = kinds.map((kind) => looks[kind].label).join(' / ');
    const choices = kinds.map((kind) => ({ text: looks[kind].label, onPress: compose(kind) }));
    extras.push({
      key: 'structured',
      icon: 'coffee',
      kit: 'pen',
      label,
      meta: attach.structuredMeta,
      onPress: () => showAlert(label, null, [...choices, { text: en.common.cancel, style: 'cancel' }]),
    });
  }
  if (offered.has('look'))
    extras.push({
      key: 'look',
      icon: 'shopping-bag',
      kit: 'bag',
      label: en.lightKinds.look.tile,
      meta: attach.lookMeta,
      onPress: compose('look'),
    });
  if (offered.has('horoscope'))
    extras.push({
      key: 'horoscope',
      icon: 'sun',
      kit: 'sun',
      label: en.lightKinds.horoscope.tile,
      meta: attach.horoscopeMeta,
      onPress: compose('horoscope'),
    });
  return extras;
}
