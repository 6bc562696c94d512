/*
 * Shows a tournament's room id and password with a button to copy them, or a lock and dots while
 * they are not to be had. roomLock decides from the tournament, the reader's role and the current
 * time, and its answer governs both the request and what is drawn.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { Tournament } from '@/contract/tournaments';
import { dateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentRoomQuery } from '@/core/queries/tournaments';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useNow } from '@/kit/useNow';

import { roomLock } from './roomLock';

interface RoomCardProps {
  communityId: string;
  tournament: Tournament;
  /** The reader runs the tournament. */
  staff: boolean;
}

/** The room inside the game: whether it is set, and how to get in. */
export function RoomCard({ communityId, tournament, staff }: RoomCardProps) {
  const { lightKinds, uiKit, tournaments } = useStrings();
  const words = lightKinds.tournament;
  const now = useNow();
  const { isOpen, line, opensAt } = roomLock(tournament, staff, now);
  // The room is not asked for before the lock opens; once isOpen turns true on a later render, the
  // query starts by itself.
  const { data } = useQuery({ ...tournamentRoomQuery(communityId, tournament.id), enabled: isOpen });
  // A disabled query still hands out data it has in the cache, so the lock is checked again here
  // before the values are shown.
  const room = isOpen ? data : undefined;
  const copy = async (text: string) => {
    // The feedback waits for the clipboard: when copyText reports no success, there is neither a
    // toast nor a success signal.
    if (!(await copyText(text))) return;
    success();
    showToast(tournaments.copied, { icon: 'check', tone: 'done' });
  };
  // The line of text follows the lock while the icon follows the room itself. An open room that is
  // still loading, or failed to load, therefore shows the closed lock and the dots.
  return (
    <Card style={styles.card}>
      <Icon name={room ? 'unlock' : 'lock'} size={20} color="primary" />
      <View style={styles.lines}>
        <Text style={typeStyle('row')}>{words.roomTitle}</Text>
        <Text tone="meta" style={typeStyle('metaSm')}>
          {line === 'roomOpensAt' ? words.roomOpensAt(dateTime(opensAt)) : words[line]}
        </Text>
        {room ? <Text selectable>{words.roomIdLine(room.roomId)}</Text> : null}
        {room ? <Text selectable>{words.roomPasswordLine(room.password)}</Text> : null}
      </View>
      {room ? (
        <Button
          variant="mini"
          kitIcon="copy"
          title={uiKit.copy}
          aria-label={`${uiKit.copy}: ${words.roomTitle}`}
          onPress={() => void copy(words.roomValues(room.roomId, room.password))}
        />
      ) : (
        <Text aria-hidden tone="meta">
          •••• ••
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  lines: { flex: 1, minWidth: 0, gap: 2 },
});
