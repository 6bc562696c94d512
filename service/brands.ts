import type { BrandEnquiry, MediaKit } from '@/contract/brands';
import { keptFor } from './frame/keptFor';
import { on, onOpen } from './frame/on';
import { communityBy, personBy } from './world/access';
import type { Person } from './world/Person';

export const enquiriesOf = keptFor((_creator: Person): BrandEnquiry[] => []);

export const mediaKitOf = keptFor(({ displayName, profileCity }: Person): MediaKit => ({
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
}));

on('GET /v1/me/brand-enquiries', ({ me }) => enquiriesOf(me));

on('GET /v1/me/media-kit', ({ me }) => mediaKitOf(me));

onOpen('GET /v1/communities/{communityId}/work-with-me', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  const { displayName, avatarKey } = creator;
  return { ...mediaKitOf(creator), creator: { displayName, avatarKey } };
});
