import type { MessageKind } from '@/contract/groupMessage';

/** What follows from a post's kind alone. How it is drawn stands in `features/posts/card/postBodies.ts`. */
interface PostKind {
  /** The kit's icon in the label above the post; null for a post without a label. */
  icon: string | null;
  /** Words and pictures alone, which fit a bubble. */
  plain: boolean;
  /** Its photos are part of its card, and not shown beside it. */
  photosInCard: boolean;
  /** It runs out, and the team can close it early. */
  alert: boolean;
  /** Closing it asks how it turned out. */
  hasResult: boolean;
  /** The word of its page for everyone, where its channel is open to all. */
  shareSlug: 'post' | 'job' | null;
  /** Rules whose notice stands under every such post. */
  needsNotices: readonly string[];
  /** Rules whose notice its card says itself. */
  ownNotices: readonly string[];
}

export const AD_RULE = 'ad_label_on_tagged_products';
export const SEBI_RULE = 'sebi_registration_for_market_notes';

const usual = {
  icon: null,
  plain: false,
  photosInCard: false,
  alert: false,
  hasResult: false,
  shareSlug: null,
  needsNotices: [],
  ownNotices: [],
} as const;

const POST_KINDS = {
  text: { ...usual, plain: true, shareSlug: 'post' },
  media: { ...usual, plain: true, shareSlug: 'post' },
  photo: { ...usual, plain: true },
  file: usual,
  poll: usual,
  topic: { ...usual, icon: 'chat' },
  offer: { ...usual, icon: 'ticket' },
  look: { ...usual, icon: 'sparkle', photosInCard: true, needsNotices: [AD_RULE] },
  recipe: { ...usual, icon: 'utensils', shareSlug: 'post' },
  itinerary: { ...usual, icon: 'map', shareSlug: 'post' },
  horoscope: { ...usual, icon: 'moon' },
  challenge: { ...usual, icon: 'trophy' },
  job_alert: {
    ...usual,
    icon: 'briefcase',
    alert: true,
    shareSlug: 'job',
    needsNotices: ['listing_link_required'],
  },
  market_note: { ...usual, icon: 'chart', alert: true, hasResult: true, ownNotices: [SEBI_RULE] },
  deal: { ...usual, icon: 'tag', alert: true, ownNotices: [AD_RULE] },
} as const satisfies Record<MessageKind, PostKind>;

type Icon = (typeof POST_KINDS)[MessageKind]['icon'];

/** The platform may send a kind that is newer than this app. */
export const postKind = (kind: MessageKind): PostKind & { icon: Icon } =>
  Object.hasOwn(POST_KINDS, kind) ? POST_KINDS[kind] : usual;
