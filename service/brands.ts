/*
 * Answers with the brand enquiries and the media kit of a creator. Each goes through keptFor with
 * a function that makes the value for one person. Two routes read the caller's own, and the open
 * one finds the creator through the community, without using a caller.
 */
import type { BrandEnquiry, MediaKit } from '@/contract/brands';
import { keptFor } from './frame/keptFor';
import { on, onOpen } from './frame/on';
import { communityBy, personBy } from './world/access';
import { personId } from './world/people';
import type { Person } from './world/Person';

export const enquiriesOf = keptFor((_creator: Person): BrandEnquiry[] => []);

/**
 * Fields left out here, such as the city, keep their defaults. The starting price of 800,000 paise
 * is that of the cheapest format.
 */
const meerasKit: Partial<MediaKit> = {
  pitchLine: 'Nashik’s early runners listen to me.',
  fromPaise: 800_000,
  replyTimeLabel: 'Replies within a day',
  formats: [
    {
      kind: 'reel',
      title: 'A reel from the Sunday run',
      fromPaise: 1_500_000,
      terms: 'One round of changes',
    },
    { kind: 'other', title: 'A post in the club’s channel', fromPaise: 800_000, terms: null },
  ],
  brands: [{ name: 'Trailmart' }, { name: 'Stride Sports Club' }],
};

/**
 * The extra fields are spread last so that they win over the defaults; for anybody else the spread
 * adds nothing.
 */
export const mediaKitOf = keptFor(({ id, displayName, profileCity }: Person): MediaKit => ({
  pitchLine: null,
  fromPaise: null,
  replyTimeLabel: null,
  city: profileCity,
  languages: 'English, Hindi',
  showMembers: true,
  showEngagement: true,
  formats: [],
  brands: [],
  audience: {},
  activeWeeklyPercent: null,
  topLanguage: null,
  enquiryUrl: null,
  shareText: `Work with ${displayName}`,
  ...(id === personId('meera') && meerasKit),
}));

on('GET /v1/me/brand-enquiries', ({ me }) => enquiriesOf(me));

on('GET /v1/me/media-kit', ({ me }) => mediaKitOf(me));

// Only the name and the avatar key are taken from the person.
onOpen('GET /v1/communities/{communityId}/work-with-me', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  const { displayName, avatarKey } = creator;
  return { ...mediaKitOf(creator), creator: { displayName, avatarKey } };
});
