/*
 * Shows a card for the thing that an invite link pointed at, on the page of the community it
 * belongs to. The content comes from the `useLinkJoined` store, which `useInvite` fills just
 * before it navigates. Opening the item empties the store, and the card goes with it.
 */
import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useLinkJoined } from './useLinkJoined';

/** On the page of a community that a link has joined: what the link was made for. */
export function LinkItemNote({ communityId }: { communityId: string }) {
  const linked = useLinkJoined();
  const { name, item, clear } = linked;
  const router = useRouter();
  const { c } = useTheme();
  const { shareItem } = useStrings();
  // The store is shared, so the ids are compared to keep the card off the pages of other
  // communities.
  if (!item || !name || linked.communityId !== communityId) return null;
  // `clear` runs before the push, so the card is gone when the person comes back. `item` still
  // holds the value of this render and can be used afterwards.
  const view = () => {
    clear();
    router.push(item.appPath as Href);
  };
  // The line uses just the first word of the name: "Sunny Choir" becomes "Sunny".
  return (
    <View style={styles.note}>
      <SectionLabel tight text={shareItem.linkOpened} />
      <Card style={styles.card}>
        <Text style={[typeStyle('meta'), styles.line, { color: c.meta }]}>
          {shareItem.linkWasFor(name.split(' ', 1)[0]!)}
        </Text>
        <View style={styles.row}>
          <KitTile round tone="green" icon="flag" />
          <View style={styles.words}>
            <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
              {item.title}
            </Text>
            {item.subtitle ? (
              <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                {item.subtitle}
              </Text>
            ) : null}
          </View>
          <Button variant="mini" title={shareItem.view} onPress={view} />
        </View>
      </Card>
    </View>
  );
}

/**
 * `minWidth: 0` lets the column of words shrink, so a long title is cut instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  note: { marginVertical: 4, paddingBottom: 16 },
  card: { gap: 0 },
  line: { marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
