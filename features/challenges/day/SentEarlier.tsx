/*
 * Shows the reader what they sent on earlier days, newest entries of the list first, with the
 * date, the words and the photo of each. What was sent today is left out, because the page already
 * shows it in its block for today. The list comes with the challenge itself, so nothing is fetched
 * for it here except the photos.
 */
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { assetContentPath } from '@/media/private/PrivatePhoto';
import { PrivatePhotos } from '@/media/private/PrivatePhotos';

/** Each may come with a photo. */
const AT_FIRST = 10;

/** The reader's own words and photos of earlier days: many write them nowhere else. */
export function SentEarlier({ challenge: { me, todayCheckins } }: { challenge: Challenge }) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  // Holds the ids of everybody's check-ins of today. Those of others do no harm, as they match
  // nothing in the reader's own list.
  const ofToday = new Set(todayCheckins.map(({ id }) => id));
  // If sent holds a, b and c, and c is from today, the result is b, a. A missing list counts as
  // empty.
  const earlier = (me.sent ?? []).filter(({ id }) => !ofToday.has(id)).toReversed();
  // Stops before the heading, so that it never stands above an empty card.
  if (earlier.length === 0) return null;
  // FirstRows decides how many of the rows are shown and passes that part on, so the card only
  // builds those, and their photos with them.
  return (
    <>
      <SectionLabel text={words.sentEarlier} />
      <FirstRows first={AT_FIRST} rows={earlier}>
        {(shown) => (
          <Card style={styles.days}>
            {shown.map(({ id, note, photoAssetId, createdAt }) => (
              <View key={id} style={styles.day}>
                <Text style={[typeStyle('meta'), { color: c.meta }]}>{shortDate(createdAt)}</Text>
                {note ? (
                  <Text selectable style={[typeStyle('body'), { color: c.ink }]}>
                    {note}
                  </Text>
                ) : null}
                {photoAssetId ? (
                  <PrivatePhotos
                    height={160}
                    caption={shortDate(createdAt)}
                    photos={[{ uploadId: photoAssetId, url: assetContentPath(photoAssetId), slot: null }]}
                  />
                ) : null}
              </View>
            ))}
          </Card>
        )}
      </FirstRows>
    </>
  );
}

const styles = StyleSheet.create({
  days: { gap: 16 },
  day: { gap: 8 },
});
