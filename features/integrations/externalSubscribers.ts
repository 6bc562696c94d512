import type { ExternalSubscriber } from '@/contract/administration';
import { shortDate } from '@/core/format/shortDate';
import type { TileTone } from '@/kit/theme/tileTones';
import type { integrations } from '@/strings/en/integrations';

import type { SubscriberItem } from './ManageGrow28';

const TONES: TileTone[] = ['blue', 'green', 'orange', 'violet'];

type Words = Pick<
  typeof integrations,
  'notYet' | 'since' | 'endsOn' | 'endedOn' | 'active' | 'invited' | 'ended'
>;

/** Somebody who pays outside the app. `at` is their place in the list. */
export function externalSubscriberRow(
  person: ExternalSubscriber,
  at: number,
  { plan, now, words }: { plan: string; now: number; words: Words },
): SubscriberItem {
  const { id, name, phone, status, membershipId, lastEventAt, currentPeriodEnd, endsAt } = person;
  const isActive = status === 'active';
  const isInvited = isActive && !membershipId;
  const dateOf = (...times: (string | null)[]) => shortDate(times.find(Boolean) ?? '');
  const meta = isInvited
    ? words.notYet(plan)
    : isActive
      ? words.since(plan, dateOf(lastEventAt, currentPeriodEnd))
      : endsAt && Date.parse(endsAt) > now
        ? words.endsOn(plan, shortDate(endsAt))
        : words.endedOn(plan, dateOf(endsAt, lastEventAt, currentPeriodEnd));
  return {
    key: id,
    text: name?.trim() || phone,
    meta,
    lead: {
      k: 'tile',
      letters: [...(name ?? '').trim()][0]?.toLocaleUpperCase() ?? '?',
      tone: TONES[at % TONES.length],
    },
    ends: [
      !isActive
        ? { k: 'tag', text: words.ended }
        : isInvited
          ? { k: 'tag-gold', text: words.invited }
          : { k: 'tag-green', text: words.active },
    ],
  };
}
