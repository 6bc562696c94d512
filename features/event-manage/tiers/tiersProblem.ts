/*
 * Goes through the drafts in order and returns the message for the first fault found, or null if
 * there is none. It reads the typed texts with the same helpers as tiersBody, so the numbers
 * checked are the numbers sent.
 */
import { indiaFieldTime } from '@/core/format/indiaField';
import type { Strings } from '@/strings/Strings';

import { hasNumber, paiseOf, wholeOf } from '../fields/typedNumbers';
import type { TierDraft } from './tierDrafts';

/**
 * 0 is free and passes; 0.5 rupees are 50 paise and do not.
 */
const isUnderARupee = (paise: number) => paise > 0 && paise < 100;

/** The first thing that keeps these tiers from being sold. */
export function tiersProblem(drafts: readonly TierDraft[], seats: number, strings: Strings) {
  const words = strings.events.tiers;
  for (const draft of drafts) {
    const name = draft.name.trim();
    const price = paiseOf(draft.price);
    if (!name) return words.needName;
    if (!hasNumber(draft.price) || isUnderARupee(price)) return words.needPrice(name);
    if (draft.seats !== '') {
      const cap = wholeOf(draft.seats);
      // What is sold stays when the event moves to a smaller place.
      if (seats >= 1 && cap > seats && cap !== draft.sold) return words.capTooHigh(name, seats);
      if (cap < draft.sold) return words.capBelowSold(name, draft.sold);
    }
    const start = indiaFieldTime(draft.start);
    const end = indiaFieldTime(draft.end);
    // Equal times fail too, as the sale would last no time. With one of them empty there is no
    // order to check.
    if (start && end && end <= start) return words.windowOrder(name);
    if (draft.kit && hasNumber(draft.classOnly)) {
      const classOnly = paiseOf(draft.classOnly);
      // It has to be below the full price: 100 against 100 fails, 0 against 100 passes.
      if (isUnderARupee(classOnly) || classOnly >= price) return words.classOnlyTooHigh(name);
    }
  }
  return null;
}
