import type { Place } from '../chat/messageView';
import { reportsOf } from '../desk/storedReports';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { isStaff, membershipOf } from '../world/access';
import { isArchived } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';

const NEWS = {
  down: {
    type: 'post.removed',
    body: {
      en: 'A post that you answered was removed. If anyone there asks you to pay, don’t.',
      hi: 'आपने जिस पोस्ट का जवाब दिया था, वह हटा दी गई। अगर उसके लिए कोई पैसे माँगे, तो न दें।',
    },
  },
  back: {
    type: 'post.restored',
    body: { en: 'A post that you answered is back.', hi: 'आपने जिस पोस्ट का जवाब दिया था, वह फिर से लग गई है।' },
  },
} as const;

/** What members offer is no card with a mark: whoever answered one that was reported as a scam may be about to pay. */
export function tellWhoAnswered(
  { world, community, group }: Place,
  message: StoredMessage,
  news: keyof typeof NEWS,
) {
  if (message.payload || isArchived(message)) return;
  const reports = reportsOf(world).list.filter(({ targetId }) => targetId === message.id);
  if (!reports.some(({ category }) => category === 'illegal')) return;
  const knows = new Set([message.authorId, ...reports.map(({ by }) => by)]);
  const answers = group.messages.filter(({ replyToId, parentId }) =>
    [replyToId, parentId].includes(message.id),
  );
  for (const personId of new Set(answers.map(({ authorId }) => authorId)))
    if (!knows.has(personId) && membershipOf(community, personId) && !isStaff(community, personId))
      notify(world, personId, {
        ...NEWS[news],
        title: asWritten(community.name, group.name),
        communityId: community.id,
        link: `/community/${community.id}/groups/${group.id}`,
      });
}
