/*
 * Maps an item's sub-kind to its icon, falling back on its broader type for a sub-kind without an
 * entry.
 */
import type { WhatsOnCard, WhatsOnSubKind } from '@/contract/whatsOn';
import type { KitIconName } from '@/kit/icons/kitIcons';

/**
 * The satisfies clause makes a sub-kind added to the contract fail type checking until it has an
 * icon here, while as const keeps the exact names.
 */
const ICONS = {
  live: 'video',
  meetup: 'users',
  show: 'music',
  batch: 'cal',
  cohort: 'cal',
  program: 'repeat',
  course: 'book',
  slot: 'phone',
  consult_chat: 'chat',
  job_alert: 'bag',
  deal: 'percent',
  product: 'box',
  drop: 'box',
  made_to_order: 'pen',
  tournament: 'trophy',
  challenge: 'zap',
  giveaway: 'gift',
  mock_test: 'file',
  quiz: 'file',
  trip: 'plane',
  camp: 'plane',
  horoscope: 'star',
  market_note: 'chart',
  members_only: 'lock',
} as const satisfies Record<WhatsOnSubKind, KitIconName>;

/** A newer platform may send kinds that this version does not know. */
export const kindIcon = ({ subKind, type }: WhatsOnCard): KitIconName =>
  ICONS[subKind] ?? (type === 'trips' ? 'plane' : 'ticket');
