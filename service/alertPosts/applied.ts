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

/** Whoever has applied may be dealing with the company already: they hear that the team took a job down, and which. */
export function tellApplicants(
  { world, community }: Pick<Place, 'world' | 'community'>,
  message: StoredMessage,
) {
  const { jobAlert }: AlertPayload = message.payload ?? {};
  if (!jobAlert || isArchived(message)) return;
  for (const personId of appliedTo(message).keys())
    if (membershipOf(community, personId))
      notify(world, personId, {
        type: 'post.removed',
        title: asWritten(community.name, `${jobAlert.role}, ${jobAlert.company}`),
        body: {
          en: 'This job was taken down. Never pay to get one.',
          hi: 'यह नौकरी हटा दी गई। नौकरी के लिए कभी पैसे न दें।',
        },
        communityId: community.id,
        link: `/community/${community.id}`,
      });
}
