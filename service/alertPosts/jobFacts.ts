import type { AlertPayload, JobAlert } from '@/contract/alertPosts';

import { hasCome } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { lastMomentOf } from '../world/lastMomentOf';
import type { StoredMessage } from '../world/StoredMessage';

/** What a job offers, and until when. */
export function jobFacts(post: StoredMessage, { location, salary }: JobAlert) {
  const { state }: AlertPayload = post.payload ?? {};
  const last = lastMomentOf(post);
  if (state === 'closed' || hasCome(last))
    return { subtitle: { en: 'This job is closed', hi: 'यह जॉब बंद हो चुकी है' }, isOver: true };
  const day = last && dayWords(last);
  const facts = (until: string | undefined) => [location, salary, until].filter(Boolean).join(' · ');
  return { subtitle: { en: facts(day && `Apply by ${day.en}`), hi: facts(day && `${day.hi} तक अप्लाई करें`) } };
}
