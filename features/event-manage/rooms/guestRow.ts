import type { EventRoom, RoomGuest } from '@/contract/eventTools';
import { firstName } from '@/core/format/firstName';
import type { RowItem } from '@/kit/design/RowItem';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { guestName } from '../guests/attendeeLine';

/** Who sleeps there already. */
export const namesIn = ({ guests }: EventRoom) =>
  guests.map((guest) => firstName(guest.displayName) || guest.alias).join(', ');

export const guestRow = (guest: RoomGuest, action?: RowItem['action']) => ({
  guest,
  key: guest.ticketId,
  text: guestName(guest),
  meta: [guest.displayName && guest.alias, guest.tierName].filter(Boolean).join(' · '),
  lead: { k: 'photo', name: guestName(guest), uri: publicAssetUrl(guest.avatarKey) } as const,
  action,
});
