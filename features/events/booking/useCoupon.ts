/*
 * Checks a coupon code with the server and works out its discount on the picked tier. The text in
 * the field and the code in use are two states: typing changes the text, and apply takes it over
 * as the code, which starts the query.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Event, TicketTier } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedCode } from '@/core/format/typedCode';
import { offerKey } from '@/core/queries/keys';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';

import { tierPrice } from '../tiers/tierRules';

/** A typed code and what it takes off this tier. An offer's card may hand in the first code. */
export function useCoupon({ communityId, id }: Event, tier: TicketTier | null, first = '') {
  const [text, setText] = useState(first);
  const [code, setCode] = useState(typedCode(first));
  const type = (typed: string) => {
    setText(typed);
    // An empty field must not keep a refused code in the way of the payment.
    if (!typed.trim()) setCode('');
  };
  // Kept input fills both states, so the code counts again without another press on apply.
  useKeptForm(`code.${id}`, { code }, (kept) => {
    setText(kept.code);
    setCode(kept.code);
  });
  // Without a tier, or on a free one, the code stays but is neither checked nor counted.
  const applies = code !== '' && tier !== null && tierPrice(tier) > 0;
  const params = { path: { communityId, kind: 'event', id }, query: { coupon: code, tierId: tier?.id } };
  const check = useQuery({
    queryKey: offerKey(communityId, 'card', 'event', id, code, tier?.id ?? ''),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/offers/{kind}/{id}', { params })),
    staleTime: 30_000,
    enabled: applies,
  });
  // A query that is switched off can still hand out cached data, so the card is dropped here as
  // well.
  const card = applies ? check.data : undefined;
  // A price of 50000 with a final price of 45000 gives a discount of 5000; without a final price
  // it is 0.
  const pricePaise = card?.pricePaise ?? 0;
  return {
    text,
    setText: type,
    code: code || undefined,
    // Setting the same code again would change no state and ask nothing, hence the refetch, which
    // also serves as a retry.
    apply: () => (applies && typedCode(text) === code ? void check.refetch() : setCode(typedCode(text))),
    checking: applies && check.isLoading,
    unchecked: applies && !card && (check.isError || check.isPaused),
    refused: card?.coupon?.valid === false,
    discountPaise: card?.coupon?.valid ? pricePaise - (card.finalPaise ?? pricePaise) : 0,
  };
}

export type Coupon = ReturnType<typeof useCoupon>;
