import type { LocaleCode } from '@/contract/account';
import type { PublicItem } from '@/contract/join';
import { inviteBy, itemOf } from '../communities/invites';
import { publicItemOf } from '../communities/sharedItems';
import { refuse } from '../frame/Refusal';
import { clockWords, dayWords } from '../frame/timeWords';
import { goesBy } from '../people/handles';
import { communityBy, isIn, personBy } from '../world/access';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { NICHE_SCENES } from './nicheScenes';

/** What a share card says. */
export interface CardContent {
  kind: string;
  title: string;
  /** A date, a price, how many are in it. */
  facts: string[];
  /** Pictures for the top: the first one that can be drawn. */
  art: (string | null)[];
  emblem: string | null;
  community: string;
  by: string;
}

const texts = {
  en: {
    community: 'Community',
    invite: 'You’re invited',
    brands: 'Work with me',
    free: 'Free',
    indiaTime: 'India time',
    members: (count: string) => (count === '1' ? '1 member' : `${count} members`),
  },
  hi: {
    community: 'कम्युनिटी',
    invite: 'आपको बुलाया है',
    brands: 'साथ काम करें',
    free: 'फ़्री',
    indiaTime: 'भारतीय समय',
    members: (count: string) => `${count} मेंबर`,
  },
};

/** The picture travels alone. What happens online is joined from anywhere, so its hour says whose clock it is. */
const startOf = ({ startsAt, city }: PublicItem, locale: LocaleCode) =>
  startsAt && [
    `${dayWords(startsAt)[locale]}, ${clockWords(startsAt, locale)}`,
    ...(city ? [] : [texts[locale].indiaTime]),
  ];

const grouped = (amount: number) => new Intl.NumberFormat('en-IN').format(amount);

function shared(world: World, community: StoredCommunity) {
  const scene = community.niche && NICHE_SCENES[community.niche];
  return {
    art: [community.coverKey, scene ? pictureKey(scene) : null],
    emblem: community.avatarKey,
    community: community.name,
    by: personBy(world, community.creatorId).displayName,
  };
}

export function communityByHandle(world: World, handle: string): StoredCommunity {
  const wanted = handle.replace(/^@/, '').toLowerCase();
  return (
    world.communities.find((each) => each.handle === wanted) ??
    world.communities.find(({ creatorId }) => goesBy(personBy(world, creatorId), wanted)) ??
    refuse(404, 'community.not_found', 'There is no such page')
  );
}

export function communityCard(world: World, community: StoredCommunity, locale: LocaleCode): CardContent {
  const { members, memberCountHidden, name } = community;
  const text = texts[locale];
  return {
    ...shared(world, community),
    kind: text.community,
    title: name,
    facts: memberCountHidden ? [] : [text.members(grouped(members.filter(isIn).length))],
  };
}

export function brandsCard(world: World, community: StoredCommunity, locale: LocaleCode): CardContent {
  const card = communityCard(world, community, locale);
  return { ...card, kind: texts[locale].brands, title: card.by };
}

export function inviteCard(world: World, code: string, locale: LocaleCode): CardContent {
  const invite = inviteBy(world, code);
  const card = communityCard(world, communityBy(world, invite.communityId), locale);
  const item = itemOf(world, invite, { me: null, locale });
  return { ...card, kind: texts[locale].invite, title: item?.title ?? card.title };
}

export function itemCard(
  world: World,
  { handle, slug, id }: { handle: string; slug: string; id: string },
  locale: LocaleCode,
): CardContent {
  const at = { slug, id, handle: handle.replace(/^@/, '') };
  const item: PublicItem = publicItemOf(world, at, locale);
  const text = texts[locale];
  const price = item.pricePaise === 0 ? text.free : item.priceLabel;
  const from = shared(world, communityBy(world, item.community.id));
  return {
    ...from,
    art: [item.imageKey, ...from.art],
    kind: item.cardKindLabel,
    title: item.title,
    facts: [startOf(item, locale), price].flat().filter((fact) => !!fact) as string[],
  };
}
