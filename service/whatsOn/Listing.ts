import type { Tournament } from '@/contract/tournaments';
import type {
  WhatsOnAccess,
  WhatsOnCard,
  WhatsOnCount,
  WhatsOnDetail,
  WhatsOnWhere,
} from '@/contract/whatsOn';

import { cityIn, cityNamed } from '../communities/cities';
import { mayRead, personBy } from '../world/access';
import { type Person, shownCityOf } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

export interface Reader {
  world: World;
  community: StoredCommunity;
  me: Person;
}

type Own = Omit<
  WhatsOnCard,
  'key' | 'creator' | 'community' | 'price' | 'facts' | 'access' | 'link' | 'reminded'
>;

type Named = 'kind' | 'id' | 'type' | 'subKind' | 'title';

/** One item as its area tells it; what it leaves out is empty on its card. */
export interface Listing extends Partial<Omit<Own, Named>>, Pick<Own, Named> {
  /** Its page in the app. */
  path: string;
  shareSlug?: string;
  pricePaise?: number;
  price?: Partial<WhatsOnCard['price']>;
  facts?: Partial<WhatsOnCard['facts']>;
  access?: Partial<WhatsOnAccess>;
  detail?: Partial<WhatsOnDetail>;
  /** People outside the community only learn that there is something. */
  membersOnly?: boolean;
}

export const ONLINE: WhatsOnWhere = { mode: 'online', city: null, venue: null };

/**
 * A cup is played online if it has a room, or says when that opens. Others may meet in a hall: nobody should wait for them
 * at home.
 */
export const placeOfCup = ({
  roomReady,
  revealAt,
  joinBy,
}: Pick<Tournament, 'roomReady' | 'revealAt' | 'joinBy'>): WhatsOnWhere =>
  roomReady || revealAt || joinBy ? ONLINE : { ...ONLINE, mode: null };

/** Places are written "Ramkund, Nashik"; one without a town lies near its creator, unless people travel there. */
export function placeOf({ world, community }: Reader, venue: string | null, isTrip = false): WhatsOnWhere {
  const near = !isTrip && shownCityOf(personBy(world, community.creatorId));
  const city = (venue && cityIn(venue)) || (near ? cityNamed(near) : null);
  return { mode: 'in_person', city, venue };
}

export const pathIn = ({ community }: Reader, page: string) => `/community/${community.id}/${page}`;

export const crowdOf = (n: number, label: WhatsOnCount['label']) => (n > 0 ? { n, label } : null);

export const utc = (time: string) => new Date(time).toISOString();

/** Everybody may find it, and every member may read it, or the reader is in it. */
export const isOpenGroup = ({ community, me }: Reader, group: StoredGroup) =>
  !group.archivedAt &&
  ((group.joinMode === 'open' && group.access.listedOnProfile) || mayRead(community, group, me.id));
