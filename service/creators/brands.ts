import type { BrandEnquiry, MediaKit } from '@/contract/brands';
import { threadsOf } from '../direct/dmThreads';
import { checkOneOf } from '../frame/checkField';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

const shoesEnquiry: BrandEnquiry = {
  id: demoId('enquiry ghatgrip'),
  brandName: 'Ghatgrip Shoes',
  contactName: 'Rohit Shinde',
  contactEmail: 'rohit@ghatgrip.example',
  replyCc: null,
  brief: 'One reel from a Sunday run in our new trail shoe, and a post in the club’s channel.',
  budgetPaise: 1_800_000,
  status: 'new',
  notes: null,
  declineReason: null,
  canDm: true,
};

export const enquiriesOf = keptFor(({ id }: Person) =>
  id === personId('meera') ? [{ ...shoesEnquiry }] : [],
);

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

const enquiryBy = (me: Person, enquiryId: string) =>
  enquiriesOf(me).find(({ id }) => id === enquiryId) ??
  refuse(404, 'brand.enquiry_not_found', 'This enquiry does not exist');

on('POST /v1/me/brand-enquiries/{enquiryId}/reply', ({ world, me, path }) => {
  const { id } = enquiryBy(me, path.enquiryId);
  for (const community of world.communities.filter(({ creatorId }) => creatorId === me.id)) {
    const thread = threadsOf(community).find(({ enquiryId }) => enquiryId === id);
    if (thread) return { communityId: community.id, threadId: thread.id };
  }
  return refuse(404, 'brand.enquiry_not_found', 'This enquiry has no chat');
});

on('PATCH /v1/me/brand-enquiries/{enquiryId}', ({ me, path, body }) => {
  const enquiry = enquiryBy(me, path.enquiryId);
  enquiry.status = checkOneOf(body, 'status', ['new', 'negotiating', 'live', 'done', 'declined']);
  return enquiry;
});

on('GET /v1/me/media-kit', ({ me }) => mediaKitOf(me));

onOpen('GET /v1/communities/{communityId}/work-with-me', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  const { displayName, avatarKey } = creator;
  return { ...mediaKitOf(creator), creator: { displayName, avatarKey } };
});
