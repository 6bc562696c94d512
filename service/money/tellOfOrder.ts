import type { NewsArea } from '@/contract/notification';
import { notify } from '../people/notifications';
import { communityBy, personBy } from '../world/access';
import type { World } from '../world/World';
import { salesOf, sold } from './sold';
import { nameOf, type SoldKind, type StoredOrder } from './StoredOrder';

/** By this first word of a notification's type the app knows which lists to read again. */
const AREAS = {
  plan: 'subscription',
  gift: 'order',
  course: 'course',
  credits: 'order',
  pro: 'order',
  product: 'order',
  ticket: 'event',
  booking: 'booking',
  report: 'report',
  fee: 'batch',
  review: 'order',
  quote: 'work',
  help: 'help',
} satisfies Record<SoldKind, NewsArea>;

const WORDS = {
  en: {
    free: { buyer: () => 'It is yours', creator: (_: string, who: string) => `${who} took it` },
    paid: {
      buyer: (sum: string) => `You paid ${sum}`,
      creator: (sum: string, who: string) => `${who} paid ${sum}`,
    },
    refunded: {
      buyer: (sum: string) => `${sum} is on its way back to you`,
      creator: (sum: string, who: string) => `${sum} went back to ${who}`,
    },
  },
  hi: {
    free: { buyer: () => 'यह अब आपका है', creator: (_: string, who: string) => `${who} ने लिया` },
    paid: {
      buyer: (sum: string) => `आपने ${sum} दिए`,
      creator: (sum: string, who: string) => `${who} ने ${sum} दिए`,
    },
    refunded: {
      buyer: (sum: string) => `${sum} आपको वापस भेजे जा रहे हैं`,
      creator: (sum: string, who: string) => `${who} को ${sum} वापस गए`,
    },
  },
};

/** Tells buyer and creator that money has moved. */
export function tellOfOrder(world: World, order: StoredOrder, what: 'paid' | 'refunded', paise: number) {
  const { communityId } = order;
  const [sale] = salesOf(world, order);
  const pages = sale && sold[sale.item.sold]?.pages?.(sale);
  const buyer = personBy(world, order.buyerId);
  const sum = `₹${(paise / 100).toLocaleString('en-IN', { minimumFractionDigits: paise % 100 ? 2 : 0 })}`;
  const words = paise === 0 ? 'free' : what;
  const told = {
    type: `${AREAS[order.items[0]?.sold ?? 'product']}.${what}` as const,
    title: nameOf(order),
    communityId,
  };
  notify(world, buyer.id, {
    ...told,
    body: WORDS[buyer.locale][words].buyer(sum),
    link: pages?.buyer ?? `/invoices/${order.id}`,
  });
  if (!communityId) return;
  const creator = personBy(world, communityBy(world, communityId).creatorId);
  const body = WORDS[creator.locale][words].creator(sum, buyer.displayName);
  notify(world, creator.id, { ...told, body, link: pages?.seller ?? `/community/${communityId}/earnings` });
}
