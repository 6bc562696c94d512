import type { NewsArea } from '@/contract/notification';
import type { StaffPermission } from '@/contract/staff';
import { rupees } from '../frame/rupees';
import { lastDayWords } from '../frame/timeWords';
import { asWritten, type Both, inOneText, say } from '../frame/words';
import { notify } from '../people/notifications';
import { creditsBack } from '../people/wallet';
import { communityBy, personBy, whoMay } from '../world/access';
import type { Person } from '../world/Person';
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

/** What others do for the creator, by the right that it takes. */
const WORK: Partial<Record<SoldKind, StaffPermission>> = {
  quote: 'orders.manage',
  help: 'orders.manage',
  report: 'consult.manage',
};

const WORDS = {
  free: {
    buyer: () => ({ en: 'It is yours', hi: 'यह अब आपका है' }),
    creator: (_sum: string, who: string) => ({ en: `${who} took it`, hi: `${who} ने लिया` }),
  },
  paid: {
    buyer: (sum: string) => ({ en: `You paid ${sum}`, hi: `आपने ${sum} दिए` }),
    creator: (sum: string, who: string) => ({ en: `${who} paid ${sum}`, hi: `${who} ने ${sum} दिए` }),
  },
  refunded: {
    buyer: (sum: string) => ({ en: `${sum} is on its way back to you`, hi: `${sum} आपको वापस भेजे जा रहे हैं` }),
    creator: (sum: string, who: string) => ({
      en: `${sum} went back to ${who}`,
      hi: `${who} को ${sum} वापस गए`,
    }),
  },
  held: {
    buyer: () => ({
      en: 'This order is still open. See what you can do',
      hi: 'यह ऑर्डर अभी पूरा नहीं हुआ है। देखें, आप क्या कर सकते हैं',
    }),
    creator: (sum: string, who: string) => ({
      en: `${sum} from ${who} is still on hold. See what is left to do`,
      hi: `${who} के ${sum} अब भी रुके हुए हैं। देखें, क्या करना बाकी है`,
    }),
  },
};

function heldUntilSent(sendBy: string) {
  const { en, hi } = lastDayWords(sendBy);
  return {
    buyer: () => ({
      en: `This order is still open. If it isn’t sent by ${en}, your money comes back`,
      hi: `यह ऑर्डर अभी पूरा नहीं हुआ है। ${hi} तक नहीं भेजा गया, तो आपके पैसे वापस आ जाएँगे`,
    }),
    creator: (_sum: string, who: string) => ({
      en: `Send it and mark it as shipped by ${en}. Otherwise its money goes back to ${who}`,
      hi: `${hi} तक इसे भेजें और “भेज दिया” दबाएँ, वरना ${who} को इसके पैसे वापस चले जाएँगे`,
    }),
  };
}

const creditsReturned = (credits: number) => ({
  en: credits === 1 ? '1 credit is back with you' : `${credits} credits are back with you`,
  hi: `${credits} क्रेडिट आपको वापस मिल ${credits === 1 ? 'गया' : 'गए'}`,
});

/** Tells buyer and creator that money has moved, or that it still waits. Who has sent it back knows. */
export function tellOfOrder(
  world: World,
  order: StoredOrder,
  what: 'paid' | 'refunded' | 'held',
  paise: number,
  { sellerKnows, by, why, sendBy }: { sellerKnows?: boolean; by?: Person; why?: Both; sendBy?: string } = {},
) {
  const { communityId } = order;
  const sales = salesOf(world, order);
  const [sale] = sales;
  const pages = sale && sold[sale.item.sold]?.pages?.(sale);
  const buyer = personBy(world, order.buyerId);
  const sum = rupees(paise);
  const words = sendBy ? heldUntilSent(sendBy) : WORDS[paise === 0 ? 'free' : what];
  const isAllBack = what === 'refunded' && order.refundedPaise === order.totalPaise;
  const stays = isAllBack && sale && sold[sale.item.sold]?.stays?.(sale);
  const told = {
    type: `${AREAS[order.items[0]?.sold ?? 'product']}.${what}` as const,
    title: (sale && sold[sale.item.sold]?.title?.(sale)) ?? asWritten(nameOf(order)),
    communityId,
  };
  const isInCredits = what === 'refunded' && order.paymentMethod === 'credits';
  const back = isInCredits ? creditsReturned(creditsBack(order, paise)) : words.buyer(sum);
  notify(world, buyer.id, {
    ...told,
    body: inOneText([why, back, stays].filter((part) => !!part)),
    link: pages?.buyer ?? `/invoices/${order.id}`,
  });
  if (!communityId || sellerKnows) return;
  const community = communityBy(world, communityId);
  // Who pays for the same thing shares a row with its newest buyers, and so do refunds without a page of their own: lists
  // and earnings have them all.
  const isOneOfMany = pages ? what === 'paid' && pages.all !== undefined : what !== 'held';
  // Each child's fee has a name of its own: those of a class are one thing, and its lines tell whose they are.
  const whole = sale && sold[sale.item.sold]?.earnedWith?.(sale);
  // Whoever does the work hears that it is paid, or called off.
  const isToSend = sales.some((each) => sold[each.item.sold]?.isToSend?.(each));
  const right = isToSend ? 'orders.manage' : sale && WORK[sale.item.sold];
  for (const who of right && pages ? whoMay(community, right) : [community.creatorId])
    if (who !== buyer.id && who !== by?.id)
      notify(world, who, {
        ...told,
        body: inOneText([why, words.creator(sum, buyer.displayName)].filter((part) => !!part)),
        by: whole && nameOf(order),
        about: isOneOfMany ? `${what} ${communityId} ${whole ?? say(told.title, 'en')}` : undefined,
        linkToAll: pages?.all,
        link: pages?.seller ?? `/community/${communityId}/earnings`,
      });
}
