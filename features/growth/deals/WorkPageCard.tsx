/*
 * Shows the creator the page where brands reach them, with a button to edit it. The media kit
 * decides the rest: with an enquiry address the card gets a link row, and without one
 * YourLinksCard follows as a second card below.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { mediaKitQuery } from '@/core/queries/me';
import { YourLinksCard } from '@/features/growth/link-page/YourLinksCard';
import { ProfileLinkRow } from '@/features/growth/link-page/LinkLine';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Where brands write to the creator. Without an address for it, one is offered. */
export function WorkPageCard() {
  const { c } = useTheme();
  const router = useRouter();
  const { brand } = useStrings().growth;
  // The same query as in DealsEmpty, so both components read one cached answer and agree on
  // whether there is an address.
  const kit = useQuery(mediaKitQuery()).data;
  // Loading and a failed first read look alike here: the card is left out, and the deals below do
  // not wait for it.
  if (!kit) return null;
  const { enquiryUrl, shareText } = kit;
  return (
    <View style={styles.stack}>
      <Card style={styles.card}>
        <View style={styles.head}>
          <KitTile round soft tone="blue" icon="bag" />
          <View style={styles.words}>
            <Text numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
              {brand.yourPage}
            </Text>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{brand.deals.pageSub}</Text>
          </View>
          <Button
            small
            variant="secondary"
            full={false}
            height={34}
            title={brand.edit}
            onPress={() => router.push('/(app)/hub/work')}
          />
        </View>
        {enquiryUrl ? <ProfileLinkRow url={enquiryUrl} message={shareText} /> : null}
      </Card>
      {enquiryUrl ? null : <YourLinksCard communities={[]} />}
    </View>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets the words give way, so a long title is cut to its one line and
 * does not push the button out of the card.
 */
const styles = StyleSheet.create({
  stack: { gap: 10 },
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
