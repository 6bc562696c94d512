/*
 * Turns one step of an order into a notification for its buyer, in English and Hindi. The caller
 * picks the step by its key in `WORDS`, and the sentence found there is joined with any further
 * sentences and the seller's note before `notify` gets it.
 */
import { asWritten, inOneText, withNote, type Words } from '../frame/words';
import { nameOf, type StoredOrder } from '../money/StoredOrder';
import { notify } from '../people/notifications';
import type { World } from '../world/World';

/**
 * Each key does two jobs: it picks the sentence and ends the notification's type, so `packed` is
 * sent as `order.packed`. Renaming a key changes that type as well, and callers can pass only keys
 * that exist here.
 */
const WORDS = {
  packed: { en: 'It is packed', hi: 'पैक हो गया है' },
  shipped: { en: 'It is on its way', hi: 'रास्ते में है' },
  delivered: { en: 'It was delivered', hi: 'पहुँच गया है' },
  not_shipped: {
    en: 'It has not been sent yet: that was marked by mistake',
    hi: 'यह अभी भेजा नहीं गया है। ग़लती से ऐसा दिखाया गया था',
  },
  not_delivered: {
    en: 'It is still to come: it was marked as delivered by mistake',
    hi: 'यह अभी पहुँचा नहीं है। ग़लती से ऐसा दिखाया गया था',
  },
  tracking: { en: 'It has a new tracking number', hi: 'इसका नया ट्रैकिंग नंबर आया है' },
  file: { en: 'Your file is there', hi: 'आपकी फ़ाइल आ गई है' },
  return_approved: { en: 'Your return was accepted', hi: 'आपकी वापसी मंज़ूर हुई' },
  return_rejected: { en: 'Your return was declined', hi: 'आपकी वापसी मंज़ूर नहीं हुई' },
  return_lost: {
    en: 'Your parcel never came back, so the return was declined',
    hi: 'आपका पार्सल वापस नहीं पहुँचा, इसलिए वापसी मंज़ूर नहीं हुई',
  },
  return_other: {
    en: 'Something else came back, so the return was declined',
    hi: 'वापसी में कुछ और आया, इसलिए वह मंज़ूर नहीं हुई',
  },
  return_overdue: {
    en: 'Your return is still open. Sent it back, and no money yet? Get help',
    hi: 'आपकी वापसी अभी पूरी नहीं हुई है। पार्सल भेज दिया और पैसे नहीं आए? तो मदद लें',
  },
  return_received: { en: 'Your parcel has come back', hi: 'आपका पार्सल वापस पहुँच गया' },
};

/** Tells the buyer what the seller did with an order, with the seller's own words if there are any. */
export function tellBuyer(
  world: World,
  order: StoredOrder,
  what: keyof typeof WORDS,
  note?: string | null,
  more: Words[] = [],
) {
  // `more` is joined to the fixed sentence first and the note is added to the result, so the
  // seller's words stay apart from the shop's own.
  notify(world, order.buyerId, {
    type: `order.${what}`,
    title: asWritten(nameOf(order)),
    body: withNote(inOneText([WORDS[what], ...more]), note),
    link: `/community/${order.communityId}/market/orders/${order.id}`,
    communityId: order.communityId,
  });
}
