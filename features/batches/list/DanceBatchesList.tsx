import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { Batch } from '@/contract/batches';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { FirstMic, Mic, PagePurpose } from '@/features/courses/frame/captions';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { LRuns } from '@/kit/learn/LRuns';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { batchHref, PlaceTag, useFeeText, useSeatsText } from './BatchRows';
import { danceWhen, splitBatches } from './splitBatches';

interface DanceListProps {
  communityId: string;
  batches: readonly Batch[];
}

/** Batches as dancers see them: days and seats first. */
export function DanceBatchesList({ communityId, batches }: DanceListProps) {
  const words = useStrings().nicheA.danceBatches;
  const { mine, open } = splitBatches(batches);
  const Head = mine.length > 0 ? Mic : FirstMic;
  return (
    <Stack>
      <PagePurpose text={words.purpose} />
      {mine.length > 0 ? <FirstMic text={words.yours} /> : null}
      {mine.length > 0 ? (
        <Card kind="list" divided>
          {mine.map((batch) => (
            <DanceRow key={batch.id} mine communityId={communityId} batch={batch} />
          ))}
        </Card>
      ) : null}
      {open.length > 0 ? <Head text={words.open(open.length)} /> : null}
      {open.length > 0 ? (
        <Card kind="list" divided>
          {open.map((batch) => (
            <DanceRow key={batch.id} communityId={communityId} batch={batch} />
          ))}
        </Card>
      ) : null}
      {batches.some(({ capacity }) => capacity !== null) ? (
        <Note
          kitIcon="info"
          tone="meta"
          text={<LRuns boldEven parts={[words.seatsWord, words.seatsMeaning]} />}
        />
      ) : null}
    </Stack>
  );
}

function DanceRow({
  communityId,
  batch,
  mine = false,
}: {
  communityId: string;
  batch: Batch;
  mine?: boolean;
}) {
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const { nicheA, nicheB } = strings;
  const fee = useFeeText()(batch);
  const seats = useSeatsText()(batch);
  const when = inIndia(danceWhen(batch.schedule, nicheA.danceBatches), strings);
  return (
    <Row
      wrap
      chevron={mine}
      leading={<KitTile icon="cal" tone="orange" size={44} />}
      title={batch.name}
      meta={
        <View style={{ gap: 6 }}>
          <Text style={[typeStyle('rowSub'), { color: c.meta }]}>
            {[when, fee].filter(Boolean).join(' · ')}
          </Text>
          {batch.capacity && seats ? (
            <ProgressBar
              value={batch.seatsTaken / Math.max(1, batch.capacity)}
              tone="scarce"
              height={4}
              accessibilityLabel={seats}
            />
          ) : null}
          {mine ? (
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6 }}>
              <PlaceTag batch={batch} />
              {seats ? <Tag tone="gold" label={seats} /> : null}
            </View>
          ) : seats ? (
            <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{seats}</Text>
          ) : null}
        </View>
      }
      right={
        mine ? null : (
          <Button
            variant="mini"
            miniTone="p"
            title={nicheB.batch.join}
            onPress={() => router.push(batchHref(communityId, batch.id, '?join=1'))}
          />
        )
      }
      onPress={() => router.push(batchHref(communityId, batch.id))}
    />
  );
}
