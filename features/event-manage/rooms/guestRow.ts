import type { RoomGuest } from '@/contract/eventTools';
import type { RowItem } from '@/kit/design/RowItem';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { guestName } from '../guests/attendeeLine';

export const guestRow = (guest: RoomGuest, action?: RowItem['action']) => ({
  guest,
  key: guest.ticketId,
  text: guestName(guest),
  meta: [guest.displayName && guest.alias, guest.tierName].filter(Boolean).join(' · '),
  lead: { k: 'photo', name: guestName(guest), uri: publicAssetUrl(guest.avatarKey) } as const,
  action,
});
