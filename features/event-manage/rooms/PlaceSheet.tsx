import { StyleSheet, View } from 'react-native';

import type { EventRoom, RoomGuest } from '@/contract/eventTools';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

import { guestName } from '../guests/attendeeLine';
import { namesIn } from './guestRow';

interface PlaceSheetProps {
  guest: RoomGuest;
  /** Those of one stop. */
  rooms: EventRoom[];
  onPick: (room: EventRoom | null) => void;
  onClose: () => void;
}

export function PlaceSheet({ guest, rooms, onPick, onClose }: PlaceSheetProps) {
  const words = useStrings().eventTools.rooms;
  const current = rooms.find(({ guests }) => guests.some(({ ticketId }) => ticketId === guest.ticketId));
  return (
    <Sheet open onClose={onClose} title={words.pick(guestName(guest))} subtitle={guest.tierName}>
      <Card kind="list">
        {rooms
          .filter((room) => room !== current)
          .map((room) => {
            const free = room.beds - room.guests.length;
            return (
              <Row
                wrap
                key={room.id}
                leading={<Glyph name="home" muted={free <= 0} />}
                title={room.name}
                // Whoever chooses a bed chooses company: "Women only" stands in the note.
                meta={[free > 0 ? words.free(free) : words.full, room.kind, namesIn(room), room.note]
                  .filter(Boolean)
                  .join(' · ')}
                chevron={free > 0}
                onPress={free > 0 ? () => onPick(room) : undefined}
              />
            );
          })}
        {current ? (
          <Row leading={<Glyph name="x" muted />} title={words.takeOut} onPress={() => onPick(null)} />
        ) : null}
      </Card>
    </Sheet>
  );
}

function Glyph({ name, muted }: { name: KitIconName; muted: boolean }) {
  const { c } = useTheme();
  return (
    <View style={styles.glyph}>
      <KitIcon name={name} size={22} color={muted ? c.ink3 : c.primary} />
    </View>
  );
}

const styles = StyleSheet.create({
  glyph: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
