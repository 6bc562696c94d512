import type { Place } from '../chat/messageView';
import { openReports } from '../desk/storedReports';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { isStaff, membershipOf } from '../world/access';
import type { StoredMessage } from '../world/StoredMessage';

const NEWS = {
  down: {
    type: 'post.removed',
    body: {
      en: 'A post that you answered was removed. If anyone asks you to pay for it, don’t.',
      hi: 'आपने जिस पोस्ट का जवाब दिया था, वह हटा दी गई। अगर उसके लिए कोई पैसे माँगे, तो न दें।',
    },
  },
  back: {
    type: 'post.restored',
    body: { en: 'A post that you answered is back.', hi: 'आपने जिस पोस्ट का जवाब दिया था, वह फिर से लग गई है।' },
  },
} as const;

/** Whoever was told not to pay for what a post offers hears when it is back. */
const warnedOf = keptFor((_message: StoredMessage) => new Set<string>());

/** Who answered what a member offers, where it was reported as a scam and the team has not kept it. */
function inDanger({ world, community, group }: Place, { id, authorId }: StoredMessage) {
  const reports = openReports(world).filter(({ targetId }) => targetId === id);
  if (isStaff(community, authorId) || !reports.some(({ category }) => category === 'illegal')) return [];
  const knows = new Set([authorId, ...reports.map(({ by }) => by)]);
  return group.messages
    .filter((answer) => [answer.replyToId, answer.parentId].includes(id) && !knows.has(answer.authorId))
    .map((answer) => answer.authorId);
}

/** For what the team took down, or put back: what its writer deletes may be honest, and sold. */
export function tellWhoAnswered(place: Place, message: StoredMessage, news: keyof typeof NEWS) {
  const { world, community, group } = place;
  const warned = warnedOf(message);
  if (news === 'down') for (const personId of inDanger(place, message)) warned.add(personId);
  for (const personId of warned)
    if (membershipOf(community, personId) && !isStaff(community, personId))
      notify(world, personId, {
        ...NEWS[news],
        title: asWritten(community.name, group.name),
        communityId: community.id,
        link: `/community/${community.id}/groups/${group.id}`,
      });
  if (news === 'back') warned.clear();
}
