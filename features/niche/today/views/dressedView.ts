/*
 * Builds the view of a widget item whose record has more to show than the plain view does. It
 * starts from plainView, then picks by the record's source a partial view to spread over it:
 * challenges, events, alerts and posts have builders of their own, and an exam gets a line under
 * its bar. What a builder names wins over the plain field; what it leaves out stays.
 */
import type { AlertPost } from '@/contract/alertPosts';
import type { Challenge } from '@/contract/challenge';
import type { Event } from '@/contract/event';
import type { GroupMessage } from '@/contract/groupMessage';
import type { HomeWidgetKind, NicheKey } from '@/contract/niche';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { percentOff } from '@/core/format/money';

import type { Found } from '../../widgets/sources/Found';
import { type ItemScene } from '../../widgets/sources/ItemScene';
import { recipeFacts } from '../../widgets/sources/postItem';
import type { WidgetItem } from '../../widgets/WidgetItem';
import { plainView } from './plainView';
import { sinceWords } from './sinceWords';
import type { TodayView } from './TodayView';

const DRESSED = new Set<HomeWidgetKind>([
  'market_status',
  'exam_countdown',
  'today_workout',
  'job_alerts',
  'next_live',
  'todays_recipe',
  'next_trip',
  'shop_the_look',
  'deal_of_day',
  'horoscope',
]);

/** Whether a kind has a view of its own, beyond the plain one of its item. */
export const isDressedKind = (kind: HomeWidgetKind | null | undefined, niche: NicheKey | null | undefined) =>
  kind === 'next_class' ? niche === 'music_dance' : !!kind && DRESSED.has(kind);

/**
 * Spread over a whole view, so a key set to undefined takes the plain part away, while an absent
 * key keeps it.
 */
type Dress = Partial<TodayView>;

/** More days than this make segments too thin to be seen. */
const MOST_SEGMENTS = 31;

const photoOf = (assetId: string | null | undefined, height = 140) =>
  assetId ? { assetId, height } : undefined;

function challengeDress({ today, days, me }: Challenge, { strings }: ItemScene): Dress {
  const words = strings.widgetCard.challenge;
  const line = dotted(
    words.dayOf(today, days),
    me.streak > 1 && words.streak(me.streak),
    me.doneToday && words.done,
  );
  // Day 8 of 30 gives 30 segments with 8 done; day 8 of 32 is past the limit and gives a bar at
  // 0.25. Naming bar as undefined removes a plain bar, which would otherwise be drawn along with
  // the segments.
  return days > MOST_SEGMENTS
    ? { bar: { value: today / days, under: line } }
    : { bar: undefined, seg: { of: days, done: today, line } };
}

/**
 * The meter is compared with undefined, so a meter of 0 still gives a bar. The right text stands
 * above the bar when there is one and becomes a tag when there is none. An event priced at 0 gets
 * no price line.
 */
const eventDress = (event: Event, { meter, hot, right }: WidgetItem): Dress => ({
  photo: event.kind === 'trip' ? photoOf(event.coverAssetId) : undefined,
  bar: meter === undefined ? undefined : { value: meter, scarce: hot, left: right?.text },
  tags: meter === undefined && right ? { tags: [right.text] } : undefined,
  price: event.currentPricePaise > 0 ? { now: rupees(event.currentPricePaise), tags: [] } : undefined,
});

function alertDress(
  { jobAlert: job, deal }: AlertPost,
  { price, right }: WidgetItem,
  { strings }: ItemScene,
): Dress {
  // A missing or empty experience or salary turns into an empty list, which flatMap drops, so no
  // blank tag is drawn.
  if (job)
    return { tags: { tags: [job.experience, job.salary].flatMap((tag) => tag || []), meta: right?.text } };
  // An empty dress leaves the plain view as it is.
  if (!deal || !price) return {};
  const words = strings.widgetCard.deal;
  const off = percentOff(deal.pricePaise, deal.wasPaise);
  return {
    body: dotted(deal.store, right?.text),
    price: {
      ...price,
      tags: [off > 0 && words.off(off), deal.coupon && words.code(deal.coupon)].flatMap((tag) => tag || []),
    },
  };
}

function postDress(post: GroupMessage, { look }: WidgetItem, scene: ItemScene): Dress {
  const { kind, now, strings } = scene;
  const { since, post: words } = strings.widgetCard;
  const posted = sinceWords(post.publishedAt ?? post.createdAt, now, since);
  if (look)
    return {
      body: dotted(words.pieces(look.prices.length), posted),
      photo: photoOf(look.assetId, 200),
      price: look.total ? { now: look.total, tags: [] } : undefined,
    };
  // Any other kind of pinned post without a look keeps its plain view.
  if (kind !== 'todays_recipe') return {};
  return {
    body: undefined,
    photo: photoOf(post.attachments.find((file) => file.kind === 'image')?.assetId),
    tags: { tags: recipeFacts(post, scene), meta: posted },
  };
}

/** The plain view of an item, with what its record has to show beyond that. */
export function dressedView(found: Found, item: WidgetItem, kick: string, scene: ItemScene): TodayView {
  const view = { ...plainView(item, kick), note: item.smallPrint ? { text: item.smallPrint } : undefined };
  // Where the plain kick is taken back, the dress shows the item's note further down.
  switch (found.source) {
    case 'challenge':
      return { ...view, kick, ...challengeDress(found.challenge, scene) };
    case 'event':
      return { ...view, kick, ...eventDress(found.event, item) };
    case 'alert':
      return { ...view, kick, ...alertDress(found.alert, item, scene) };
    case 'pinned':
      return { ...view, ...postDress(found.post, item, scene) };
    case 'exam': {
      // The bar's value is a share of one: 0.25 puts 25 into the line. Without a bar there is
      // nowhere to put the line, and none is made.
      const { bar } = view;
      return {
        ...view,
        bar: bar && { ...bar, under: scene.strings.widgetCard.exam.plan(Math.round(bar.value * 100)) },
      };
    }
    default:
      return view;
  }
}
