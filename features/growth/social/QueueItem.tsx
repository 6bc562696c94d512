/*
 * Shows one queued post with its account, format, text and pictures, and lets the user decide on
 * it while it is waiting. The card keeps no decision of its own: a press only calls onDecide, and
 * the item passed in settles which state line and buttons are drawn. Each picture looks up its own
 * asset, so one that is not ready holds back neither the text nor the others.
 */
import { StyleSheet, View } from 'react-native';

import type { SocialQueueItem } from '@/contract/social';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { PaidPartnershipLine } from '@/features/posts/notices/PaidPartnershipLine';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

import { NetworkMark } from './NetworkMark';
import { handleText } from './networks';

interface QueueItemProps {
  /**
   * The source of all that is shown; the buttons go once its status is no longer waiting.
   */
  item: SocialQueueItem;
  /**
   * Told of the choice only; carrying it out and passing a changed item back are up to the caller.
   */
  onDecide: (status: 'posted' | 'skipped') => void;
}

/** A post of a group on its way to another network. */
export function QueueItem({ item, onDecide }: QueueItemProps) {
  const { c } = useTheme();
  const words = useStrings().socialPosts;
  const { account, format, status, decidedAt, goesOutAt, groupName, text, assetId, paidPartnership } = item;
  // Saved answers may not have them yet.
  const { furtherIds = [] } = item;
  // A decision already made comes before a planned time, so an item with both dates tells when it
  // was decided. With neither date, the line says that the choice is the user's. Among decided
  // items, any status but posted reads as skipped.
  const state = decidedAt
    ? words[status === 'posted' ? 'postedAt' : 'skippedAt'](shortDateTime(decidedAt))
    : goesOutAt
      ? words.goesOut(shortDateTime(goesOutAt))
      : words.youDecide;
  // The spoken labels of both buttons add the post's text, since several cards in a list would
  // otherwise offer buttons with the same name. The main picture sits beside the text, and the
  // further ones wrap in a row below that is left out when there are none.
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <NetworkMark provider={account.provider} size={36} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {`${words.formats[format]} · ${handleText(account.handle)}`}
          </Text>
          <Text style={[typeStyle('rowSub'), { color: goesOutAt ? c.primaryStrong : c.meta }]}>{state}</Text>
        </View>
      </View>
      <View style={[styles.line, styles.post]}>
        <View style={styles.words}>
          <Text numberOfLines={4} style={[typeStyle('body'), { color: c.ink }]}>
            {text}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta }]}>
            {groupName}
          </Text>
          {paidPartnership ? <PaidPartnershipLine /> : null}
        </View>
        {assetId ? <Picture assetId={assetId} /> : null}
      </View>
      {furtherIds.length ? (
        <View style={styles.further}>
          {furtherIds.map((id) => (
            <Picture key={id} assetId={id} />
          ))}
        </View>
      ) : null}
      {status === 'waiting' ? (
        <ButtonRow>
          <Button
            variant="secondary"
            title={words.skip}
            aria-label={`${words.skip}: ${text}`}
            onPress={() => onDecide('skipped')}
          />
          <Button
            title={words.postNow}
            aria-label={`${words.postNow}: ${text}`}
            onPress={() => onDecide('posted')}
          />
        </ButtonRow>
      ) : null}
    </Card>
  );
}

/**
 * The tinted box keeps its full size while there is no url, so the card does not shift when the
 * picture arrives.
 */
function Picture({ assetId }: { assetId: string }) {
  const { c } = useTheme();
  const { url } = useReadyAsset(assetId);
  return (
    <View style={[styles.picture, { backgroundColor: c.inset }]}>
      {url ? <Img uri={url} w={84} recyclingKey={assetId} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

/**
 * The picture's 84 matches the width asked of Img above, so change both together. Hidden overflow
 * cuts the filling image to the rounded corners, and minWidth 0 lets long text shrink instead of
 * pushing the picture out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  post: { alignItems: 'flex-start' },
  further: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  picture: { width: 84, height: 84, borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
});
