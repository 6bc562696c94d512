/*
 * Offers the form for taking a place in a batch in two shells: a tall sheet with facts and terms,
 * and a bare card. In both, useJoin holds the state. It gives the button its title, loading flag
 * and submit, and the same object goes to JoinFieldsForm, so fields and button act on one join.
 * whenOf turns the schedule into words for the line that also shows the price.
 */
import type { BatchDetail } from '@/contract/batches';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { Sheet } from '@/kit/sheet/Sheet';
import type { Strings } from '@/strings/Strings';

import { clockRange, daysShort, sched } from '../dateWords';
import { Facts } from './Facts';
import { JoinFieldsForm } from './JoinFieldsForm';
import { Terms } from './Terms';
import { useJoin, usePriceText } from './useJoin';

interface JoinSheetProps {
  communityId: string;
  batch: BatchDetail;
  /** The viewer is in already, so this place is a child's. */
  hasPlace: boolean;
  onClose: () => void;
  onDone: () => void;
}

/** "Mon, Wed · 7:30–8:30 pm"; abroad it says that this is India's time. */
export function whenOf(
  batch: Pick<BatchDetail, 'schedule' | 'durationMinutes'>,
  strings: Pick<Strings, 'common'>,
) {
  const { days, time } = sched(batch);
  // Without a time there are no hours to place in a zone, so the days go out without inIndia.
  if (!time) return daysShort(days);
  // The date only anchors the clock time, and +05:30 pins it to India whatever zone the device is
  // in. "19:30" becomes 14:00 UTC, and 60 minutes add 3,600,000 ms for the end.
  const start = Date.parse(`2026-01-01T${time}:00+05:30`);
  const hours = clockRange(start, start + batch.durationMinutes * 60_000);
  return inIndia([daysShort(days), hours].filter(Boolean).join(' · '), strings);
}

/** Takes a place in a batch. */
export function JoinSheet({ communityId, batch, hasPlace, onClose, onDone }: JoinSheetProps) {
  const strings = useStrings();
  const { nicheB } = strings;
  const join = useJoin({ communityId, batch, hasPlace, onDone });
  // Zero means not in parts. A one-time fee with 3 instalments gives 3; with 1 or none, or in
  // another fee mode, it gives 0 and the words about parts drop out of the price.
  const parts = batch.feeMode === 'one_time' && (batch.instalments ?? 1) > 1 ? batch.instalments! : 0;
  const price = [usePriceText(batch), parts > 0 && nicheB.batch.inParts(parts)].filter(Boolean).join(' ');
  return (
    <Sheet
      open
      tall
      title={batch.name}
      subtitle={[whenOf(batch, strings), price].filter(Boolean).join(' · ')}
      onClose={onClose}
      footer={<Button send title={join.title} loading={join.loading} onPress={join.submit} />}
    >
      <Stack>
        <JoinFieldsForm batch={batch} hasPlace={hasPlace} join={join} />
        <Facts batch={batch} />
        <Terms batch={batch} />
      </Stack>
    </Sheet>
  );
}

interface JoinCardProps {
  communityId: string;
  batch: BatchDetail;
}

/** The same form on the page itself, where there is room for it. */
export function JoinCard({ communityId, batch }: JoinCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const join = useJoin({ communityId, batch, hasPlace: false, typesName: true });
  const price = usePriceText(batch);
  return (
    <Stack>
      <Text style={[typeStyle('row'), { color: c.ink }]}>
        {[whenOf(batch, strings), price].filter(Boolean).join(' · ')}
      </Text>
      <JoinFieldsForm batch={batch} hasPlace={false} join={join} />
      <Button send title={join.title} loading={join.loading} onPress={join.submit} />
    </Stack>
  );
}
