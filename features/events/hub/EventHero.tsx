import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { isSoldOut } from '@/core/format/seats';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';

import { eventWhen } from '../eventWhen';
import { CoverArt } from './CoverArt';
import { eventKindIcon } from './eventKindIcon';
import { priceWords, seatsWords } from './rowWords';

export function EventHero({ event, onPress }: { event: Event; onPress: () => void }) {
  const strings = useStrings();
  const seats = seatsWords(event, strings);
  const when = inIndia(eventWhen(event.startsAt, event.endsAt, useLocale()), strings);
  return (
    <Press feel="wide" role="button" aria-label={event.title} onPress={() => onPress()}>
      <Card kind="bare" style={styles.card}>
        <CoverArt
          flat
          title={event.title}
          kind={shortDate(asInIndia(event.startsAt))}
          icon={eventKindIcon(event.kind)}
          assetId={event.coverAssetId}
        />
        <View style={styles.body}>
          <Text variant="rowTitle">{dotted(when, event.location)}</Text>
          <View style={styles.tags}>
            <Tag label={priceWords(event, strings)} tone="soft" />
            {seats ? <Tag label={seats} tone="gold" /> : null}
            {isSoldOut(event) ? <Tag label={strings.events.soldOut} tone="danger" /> : null}
          </View>
        </View>
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  body: { padding: 16, gap: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
