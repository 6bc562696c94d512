import type { BatchDetail, BatchSession } from '@/contract/batches';
import { lastDayOf } from '@/core/format/batchEnd';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ageBands } from '../dateWords';
import { useTeacher } from '../useTeacher';
import { isInPlace } from './places';

/** Classes for children keep their ages as their level. */
const isAges = ({ forMinors, level }: BatchDetail) =>
  forMinors && level.split(', ').every((part) => ageBands.some((band) => band === part));

interface FactsProps {
  batch: BatchDetail;
  /** The next class, which says itself how it is held. */
  next?: BatchSession | null;
}

/** Where it is held, how long it goes on, and whom it is for. */
export function Facts({ batch, next }: FactsProps) {
  const { c } = useTheme();
  const words = useStrings().batches;
  const teacher = useTeacher();
  const { location, level, forMinors, parentMustStay, defaultDelivery, startsOn } = batch;
  const way = { link: words.onLink, live: words.onLive, phone: words.byPhone(teacher) }[defaultDelivery];
  const { form, kids } = words;
  // Its weeks would mislead whoever joins in the middle of them.
  const last = lastDayOf(batch);
  // Whoever comes to the next class reads where that one is held, which may have moved.
  const place = next && isInPlace(batch) ? next.location : location;
  const isSaid = !place && defaultDelivery !== 'link' && next?.delivery === defaultDelivery;
  const rows = [
    !isSaid && [form.delivery, place ?? way],
    last && last !== startsOn && [form.endsOn, shortDate(last)],
    level && [isAges(batch) ? kids.ages : form.level, level.replace('Under 1', kids.underOne)],
    forMinors && [form.minors, parentMustStay ? form.parentStays : form.minorsMeta],
  ].filter((row) => Array.isArray(row));
  if (rows.length === 0) return null;
  return (
    <FormCard>
      {rows.map(([label, text]) => (
        <FormRow key={label} label={label!}>
          <Text style={[typeStyle('body'), { color: c.ink }]}>{text}</Text>
        </FormRow>
      ))}
    </FormCard>
  );
}
