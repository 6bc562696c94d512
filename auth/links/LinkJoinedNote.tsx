import { lazyPart } from '@/core/boot/lazyPart';

import { useLinkJoined } from '../join/useLinkJoined';

const JoinedBanner = lazyPart(async () => (await import('./JoinedBanner')).JoinedBanner);

/** Shows, beside whatever is in front, that a link has just let the person into a community. */
export function LinkJoinedNote() {
  const { name, item } = useLinkJoined();
  return name === null || item ? null : <JoinedBanner key={name} name={name} />;
}
