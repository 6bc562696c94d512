import type { AlertPayload } from '@/contract/alertPosts';

import type { Place } from '../chat/messageView';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { membershipOf } from '../world/access';
import { isArchived } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';

/** When each person marked a job as applied. */
export const appliedTo = keptFor((_message: StoredMessage) => new Map<string, string>());

/** Who went on to the employer: most of them apply there, and never mark it. */
export const wentOnTo = keptFor((_message: StoredMessage) => new Set<string>());

const NEWS = {
  // Most go because they were posted twice, or are filled: it must not sound as if a good job were false.
  down: {
    type: 'post.removed',
    body: {
      en: 'This job post was removed. If anyone asks you to pay for the job, don’t.',
      hi: 'इस नौकरी की पोस्ट हटा दी गई। अगर कोई इस नौकरी के लिए पैसे माँगे, तो न दें।',
    },
  },
  back: { type: 'post.restored', body: { en: 'This job is back.', hi: 'यह नौकरी फिर से लग गई है।' } },
} as const;

/** They may be dealing with the company already, and hear that the team took a job down, or put it back. */
export function tellApplicants(
  { world, community }: Pick<Place, 'world' | 'community'>,
  message: StoredMessage,
  news: keyof typeof NEWS,
) {
  const { jobAlert }: AlertPayload = message.payload ?? {};
  if (!jobAlert || isArchived(message)) return;
  for (const personId of new Set([...appliedTo(message).keys(), ...wentOnTo(message)]))
    if (membershipOf(community, personId))
      notify(world, personId, {
        ...NEWS[news],
        title: asWritten(community.name, `${jobAlert.role}, ${jobAlert.company}`),
        communityId: community.id,
        link: `/community/${community.id}${news === 'back' ? `/alerts/${message.id}` : ''}`,
      });
}
