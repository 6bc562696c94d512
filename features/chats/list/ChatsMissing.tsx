/*
 * Fills the foot of the list while chats are loading or after a read failed, with skeleton rows, a
 * retry card or nothing.
 */
import { View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import type { Chats } from '../useChats';

/** Stands for the chats that are not read yet, or could not be. */
export function ChatsMissing({ chats, hasRows }: { chats: Chats; hasRows: boolean }) {
  const { chosen } = chats;
  // Outdated chats are reported only when there is no row to show; with rows on screen they pass
  // in silence.
  const error = chats.error ?? (hasRows ? null : chats.outdated);
  // Pages still to come count as loading unless one failed, so an empty list is not taken for a
  // finished one.
  if (chats.loading || (!error && chosen.hasMore && !chosen.failed))
    return hasRows ? null : (
      <Card kind="list">
        <SkeletonRows count={6} circle />
      </Card>
    );
  if (!error && !chosen.failed) return null;
  return (
    <View style={hasRows && { marginTop: 16 }}>
      <ReadFailed tight={hasRows} error={error} onRetry={error ? chats.readAgain : chosen.more} />
    </View>
  );
}
