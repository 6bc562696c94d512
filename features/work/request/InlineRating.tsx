import { useState } from 'react';

import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { Stars } from '../pieces/Stars';

interface InlineRatingProps {
  r: WorkRequest;
  busy: boolean;
  onRate: (rating: number, note: string) => void;
}

/** The rating on a page that has more to tell: a form, or what was given. */
export function InlineRating({ r, busy, onRate }: InlineRatingProps) {
  const { work } = useStrings();
  const [stars, setStars] = useState(0);
  const [note, setNote] = useState('');
  if (r.can.rate)
    return (
      <FormCard>
        <FormRow label={work.rateTitle}>
          <Stars value={stars} size={28} onPick={setStars} />
        </FormRow>
        <RowInput label={work.rateNote} value={note} onChangeText={setNote} maxLength={280} />
        <Button
          send
          variant="secondary"
          icon="star"
          title={work.rateSend}
          disabled={stars === 0}
          loading={busy}
          onPress={() => onRate(stars, note.trim())}
        />
      </FormCard>
    );
  return <GivenRating r={r} />;
}

/** What the member gave, in a line. */
export function GivenRating({ r }: Pick<InlineRatingProps, 'r'>) {
  const { c } = useTheme();
  const { work } = useStrings();
  if (!r.rating) return null;
  return (
    <Text variant="m" style={{ color: c.gold.ink }}>
      {(r.viewer === 'creator' ? work.ratedCreator : work.rated)(r.rating)}
      {r.ratingNote ? <Text variant="m">{` · ${r.ratingNote}`}</Text> : null}
    </Text>
  );
}
