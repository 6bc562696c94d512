import type { DmMessage } from '@/contract/directMessage';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { beforeQuiet, quietFor } from '../people/quietHours';
import { openQuestions, tellAsked, threadsOf } from './dmThreads';

const MOST_MS = 12 * 3_600_000;

/** Seen before it was time to remind of them. */
const waiting = new WeakSet<DmMessage>();

/** A paid question that is forgotten gives its money back: the team hears of it once more while there is time. */
everySecond((world) => {
  for (const community of world.communities)
    for (const thread of threadsOf(community))
      for (const question of openQuestions(community, thread)) {
        if (!question.replyWindowEndsAt) continue;
        const end = Date.parse(question.replyWindowEndsAt);
        const ahead = Math.min(MOST_MS, (end - Date.parse(question.createdAt)) / 2);
        // What the night would hold until less than half of that time is left comes before it.
        const beforeNight = beforeQuiet(end - ahead / 2, quietFor(world, community, community.creatorId));
        if (Date.now() < Math.min(end - ahead, beforeNight)) waiting.add(question);
        else if (waiting.delete(question) && !hasCome(question.replyWindowEndsAt))
          tellAsked(world, community, thread, question, true);
      }
});
