import { BEFORE_POSTING, stageOf } from '@/contract/agreed/work';
import type { WorkEventKind, WorkQuote } from '@/contract/workRequests';
import { inRupees } from '../frame/inRupees';
import { type Both, asWritten } from '../frame/words';
import { inDays } from '../frame/indiaDays';
import { dayWords, lastDayWords } from '../frame/timeWords';
import { notify, whileWaiting } from '../people/notifications';
import { personBy, whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { StoredRequest } from './storedWork';
import { titleOf, workLink } from './workItem';
import { openUntil } from './workRecords';

interface Told extends Both {
  /** Steps that somebody has to act on reach all who look after orders. */
  to: 'member' | 'creator' | 'team';
}

const TOLD = {
  requested: {
    to: 'team',
    en: 'Someone asks for something made for them',
    hi: 'किसी को आपसे कुछ बनवाना है',
  },
  changes: { to: 'team', en: 'Asks for another quote', hi: 'दूसरा दाम पूछा है' },
  revision: { to: 'team', en: 'Asks for changes', hi: 'बदलाव माँगे हैं' },
  accepted: { to: 'creator', en: 'Your work was accepted', hi: 'आपका काम मंज़ूर हो गया' },
  address_changed: {
    to: 'team',
    en: 'The parcel goes to another address',
    hi: 'पार्सल अब दूसरे पते पर जाएगा',
  },
  corrected: { to: 'team', en: 'Corrected what they asked for', hi: 'जो बनवाना है, उसमें एक बात ठीक की है' },
  resolved: {
    to: 'team',
    en: 'Called off. What has not gone back is yours',
    hi: 'काम रद्द हो गया। जो पैसे वापस नहीं गए, वे आपके हैं',
  },
  withdrawn: { to: 'team', en: 'The request was withdrawn', hi: 'रिक्वेस्ट वापस ले ली गई' },
  rated: { to: 'creator', en: 'Your work was rated', hi: 'आपके काम को रेटिंग मिली' },
  declined: { to: 'member', en: 'The creator cannot make this', hi: 'क्रिएटर यह नहीं बना पाएँगे' },
  started: { to: 'member', en: 'The work has begun', hi: 'काम शुरू हो गया' },
  proof_sent: { to: 'member', en: 'See photos of your finished piece', hi: 'तैयार चीज़ की फ़ोटो देखें' },
  delivered: { to: 'member', en: 'Your files are here', hi: 'आपकी फ़ाइलें आ गईं' },
  taken_back: {
    to: 'member',
    en: 'The files were taken back. The right ones follow',
    hi: 'फ़ाइलें वापस ले ली गईं। सही फ़ाइलें आएँगी',
  },
  not_posted: {
    to: 'member',
    en: 'Your parcel is not on its way yet: that was marked by mistake',
    hi: 'आपका पार्सल अभी रास्ते में नहीं है। ग़लती से ऐसा दिखाया गया था',
  },
  shipped: { to: 'member', en: 'Your parcel is on its way', hi: 'आपका पार्सल रास्ते में है' },
  cancelled: { to: 'member', en: 'The creator called this off', hi: 'क्रिएटर ने इसे रद्द कर दिया' },
  auto_accepted: { to: 'member', en: 'Accepted by itself', hi: 'अपने आप मंज़ूर हुआ' },
  expired: { to: 'member', en: 'The time to answer is over', hi: 'जवाब देने का समय ख़त्म हो गया' },
} satisfies Partial<Record<WorkEventKind, Told>>;

/** What waits for the maker's next step. */
const TO_DO: (WorkEventKind | 'due')[] = ['requested', 'changes', 'revision'];

/** Until when it is news; what was promised for a day, until it is handed over. */
function endOf(request: StoredRequest, kind: WorkEventKind | 'due') {
  const stage = stageOf(request);
  if (kind === 'due') return whileWaiting(() => BEFORE_POSTING.includes(stageOf(request)));
  return TO_DO.includes(kind) ? whileWaiting(() => stageOf(request) === stage) : undefined;
}

function tell(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  kind: WorkEventKind | 'due',
  { to, ...body }: Told,
) {
  const { requesterId } = request;
  const team = to === 'team' ? whoMay(community, 'orders.manage') : [community.creatorId];
  for (const who of to === 'member' ? [requesterId] : team.filter((each) => each !== requesterId))
    notify(world, who, {
      type: `work.${kind}`,
      title: asWritten(titleOf(request)),
      body,
      communityId: community.id,
      link: workLink(community, request),
      until: endOf(request, kind),
    });
}

/** The other side hears of a step. Payments and refunds tell both sides themselves. */
export const tellWork = (
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  kind: keyof typeof TOLD,
) => tell(world, community, request, kind, TOLD[kind]);

/** A cake for Saturday can be paid until Friday, whenever its price came: with no day beside it, people thought it over. */
export function tellOfQuote(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  quote: WorkQuote,
) {
  const { en, hi } = lastDayWords(`${openUntil(request, quote)}T12:00:00+05:30`);
  tell(world, community, request, 'quoted', {
    to: 'member',
    en: `There is a price for you, open until ${en}`,
    hi: `आपके लिए दाम आ गया है, जो ${hi} तक खुला है`,
  });
}

/** The day before it was promised: whoever makes it may have many pieces to think of. */
export function tellOfDay(world: World, community: StoredCommunity, request: StoredRequest) {
  const { displayName } = personBy(world, request.requesterId);
  const { en, hi } = dayWords(inDays(1));
  tell(world, community, request, 'due', {
    to: 'team',
    en: `You promised this to ${displayName} for ${en}`,
    hi: `${displayName} को यह ${hi} तक देना है`,
  });
}

/** Its money is released by itself: whoever still waits for a parcel, or is not content, hears how long they can say so. */
export function tellOfAcceptance(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  acceptedOn: string,
) {
  const { en, hi } = dayWords(acceptedOn);
  const isParcel = request.delivery === 'parcel';
  tell(world, community, request, 'reminder', {
    to: 'member',
    en: `${isParcel ? 'Not there, or not right?' : 'Not right?'} Say so before ${en}. Otherwise it counts as accepted`,
    hi: `${isParcel ? 'नहीं पहुँचा, या कुछ ठीक नहीं?' : 'कुछ ठीक नहीं?'} ${hi} से पहले बताएँ, वरना काम मंज़ूर माना जाएगा`,
  });
}

/**
 * Finished work waits for the rest of its price. Then it is accepted by itself, unpaid as it is, and what was paid for it
 * is released.
 */
export function tellOfRest(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  { balanceDuePaise, acceptedOn }: { balanceDuePaise: number; acceptedOn: string },
) {
  const rest = inRupees(balanceDuePaise);
  const { en, hi } = dayWords(acceptedOn);
  const isPiece = request.delivery === 'parcel';
  tell(world, community, request, 'reminder', {
    to: 'member',
    en: `Pay the other ${rest}, and your ${isPiece ? `piece is posted. On ${en} its maker gets what you have paid` : `files open. On ${en} the work counts as accepted`}`,
    hi: `बाकी ${rest} दें, फिर ${isPiece ? `आपकी चीज़ भेज दी जाएगी। जो पैसे आप दे चुके हैं, वे ${hi} को बनाने वाले को मिल जाएँगे` : `आपकी फ़ाइलें खुल जाएँगी। ${hi} को काम मंज़ूर माना जाएगा`}`,
  });
}
