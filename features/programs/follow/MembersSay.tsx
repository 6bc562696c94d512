/*
 * Shows a program's average rating together with members' quotes, or nothing when there is no
 * rating. The quotes are drawn by a part of their own that vanishes when there are none, and the
 * average then takes the stronger ink colour.
 */
import { View } from 'react-native';

import type { ProgramDetail } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** What others thought of a program. */
export function MembersSay({ program: { rating, quotes } }: { program: ProgramDetail }) {
  const { c } = useTheme();
  const { programRate } = useStrings().nicheB;
  // An average of null or 0 hides the whole card, even if there are quotes.
  if (!rating.average || rating.count === 0) return null;
  return (
    <Card style={{ gap: 8 }}>
      <Text role="heading" style={[typeStyle('section'), { color: c.ink }]}>
        {programRate.membersSay}
      </Text>
      <ReviewQuotes quotes={quotes} />
      <Text style={{ color: quotes.length > 0 ? c.meta : c.ink }}>
        {programRate.average(rating.average, rating.count)}
      </Text>
    </Card>
  );
}

/**
 * Null rather than an empty View, which would still take up one of the card's gaps.
 */
function ReviewQuotes({ quotes }: Pick<ProgramDetail, 'quotes'>) {
  const { courseRate } = useStrings().nicheB;
  if (quotes.length === 0) return null;
  return (
    <View style={{ gap: 8 }}>
      {quotes.map(({ note, firstName }, at) => (
        <Text key={`${at} ${note}`} style={typeStyle('body')}>
          {courseRate.quote(note, firstName)}
        </Text>
      ))}
    </View>
  );
}
