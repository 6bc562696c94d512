import { refuse } from '../frame/Refusal';
import type { World } from './World';

/** Calls that show nothing new to anybody and take no money, by their path below the community. */
const STILL_OPEN = [
  // Reading, and one's own marks.
  /\/(read|mute|hide|block|done|watched|swap|solved|opened|translate|catch-up)$/,
  /^\/(answers|shopping-list(\/[^/]+)?|market\/quote)$/,
  // A test that runs is not lost.
  /^\/attempts\/[^/]+\/(answers\/[^/]+|submit)$/,
  // Getting out, and asking for a second look.
  /^\/(groups\/[^/]+\/)?leave$/,
  /^\/batches\/[^/]+\/places\/[^/]+\/(leave|consent\/withdraw)$/,
  /^\/consult\/phone-consent(\/[^/]+)?$/,
  /\/(cancel|refund|appeal)$/,
  // What was paid for before is still owed.
  /^\/market\/(manage\/)?orders\/[^/]+\//,
  /\/sessions\/[^/]+\/(open|replay)$/,
  /^\/report-orders\/[^/]+\/(details|draft|changes|deliver)$/,
  /^\/work-requests\/[^/]+\/(start|deliver|finished-photos|ship|address|revision|accept|dispute)$/,
  /^\/intake-forms\/[^/]+\/answers$/,
  /^\/support\/tickets(\/|$)/,
  /^\/events\/[^/]+(\/(check-in|recording|refund-requests\/[^/]+\/decide))?$/,
  /^\/events\/[^/]+\/(questions|rooms)(\/[^/]+)?$/,
  /^\/events\/[^/]+\/tickets\/[^/]+\/room$/,
  /^\/live\/[^/]+\/(start|end)$/,
  /^\/inbox\/threads\/[^/]+\/messages$/,
  /^\/bookings\/[^/]+\/link$/,
  /^\/batches\/[^/]+\/sessions(\/[^/]+(\/(absence|attendance|files(\/[^/]+)?))?)?$/,
  /^\/tests\/[^/]+\/(attempts|practice)$/,
  /^\/tasks\/[^/]+\/submissions$/,
  /^\/submissions\/[^/]+\/(notes|score)$/,
  /^\/programs\/[^/]+\/(start|restart|checkins|stop)$/,
  /^\/checkins\/[^/]+\/reply$/,
];

export const isSuspended = (world: World, communityId: string | undefined) =>
  world.communities.some(({ id, communityStatus }) => id === communityId && communityStatus === 'suspended');

/** What goes out by itself waits while its community is suspended. */
export const openCommunities = ({ communities }: World) =>
  communities.filter(({ communityStatus }) => communityStatus === 'active');

/** For what is new in a call that also serves what is owed. */
export function mustNotBeSuspended(world: World, communityId: string | undefined) {
  if (isSuspended(world, communityId)) refuse(403, 'community.suspended', 'This community is suspended');
}

/** In a suspended community everyone reads and nobody writes, not even its creator. */
export function mustNotWriteIfSuspended(world: World, communityId: string | undefined, pathname: string) {
  const rest = pathname.replace(/^\/v1\/communities\/[^/]+/, '');
  if (!STILL_OPEN.some((open) => open.test(rest))) mustNotBeSuspended(world, communityId);
}
