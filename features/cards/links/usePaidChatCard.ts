/*
 * Makes the card that leads to a creator's paid chat. The community's niche chooses the kind and
 * its kicker, while the settings decide whether there is a card at all.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { dmSettingsQuery } from '@/core/queries/dmSettings';

import { type Adapted, cardOfRead } from '../adapters/cardOfRead';
import { useNiche } from '../adapters/useNiche';

export const useV7bPaidChatKind = (communityId: string | null) =>
  useNiche(communityId).niche === 'gadgets_tech' ? 'askFirst' : 'paidChat';

/** The card of a creator's paid chat, while it takes paid questions. */
export function usePaidChatCard(id: string | null): Adapted {
  const words = useStrings().hubLinks.paidChat;
  const kind = useV7bPaidChatKind(id);
  const communityId = id ?? '';
  const read = useQuery({ ...dmSettingsQuery(communityId), enabled: id !== null });
  const kicker = kind === 'askFirst' ? words.askFirst : words.kicker;
  const onOpen = () => router.push({ pathname: '/(app)/community/[id]/dm', params: { id: communityId } });
  // With priority questions switched off the result is null, so no card is made. `communityId`
  // comes after the spread and wins over a field of that name.
  return cardOfRead(read, (settings) =>
    settings.priorityEnabled
      ? { kind, label: kicker, onOpen, data: { ...settings, communityId, kicker } }
      : null,
  );
}
