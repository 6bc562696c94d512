/*
 * Shows a note for one community once its chat storage reaches the ALMOST_FULL share of its limit.
 */
import { useQuery } from '@tanstack/react-query';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { ALMOST_FULL, chatStorageQuery } from '@/core/queries/chatStorage';
import { Note } from '@/kit/cards/Note';

/** Warns a creator before members' photos and voice notes are refused. */
export function StorageNote({ community: { id, name } }: { community: MyCommunity }) {
  const words = useStrings().homeChats;
  const { data } = useQuery(chatStorageQuery(id));
  // Without data, as during the first read, there is no note either.
  if (!data || data.usedBytes < data.limitBytes * ALMOST_FULL) return null;
  // Use equal to the limit already gets the words for full storage; only less than that counts as
  // low.
  const text = data.usedBytes < data.limitBytes ? words.storageLow(name) : words.storageFull(name);
  return <Note tone="gold" kitIcon="alert" text={text} style={{ marginBottom: 12 }} />;
}
