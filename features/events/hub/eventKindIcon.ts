/*
 * Maps an event kind to its icon; `satisfies` makes a kind without an entry a type error.
 */
import type { EventKind } from '@/contract/event';
import type { KitIconName } from '@/kit/icons/kitIcons';

const ICONS = {
  trip: 'map',
  online: 'video',
  camp: 'trophy',
  show: 'music',
  meetup: 'cal',
  workshop: 'cal',
} as const satisfies Record<EventKind, KitIconName>;

export const eventKindIcon = (kind: EventKind) => ICONS[kind];
