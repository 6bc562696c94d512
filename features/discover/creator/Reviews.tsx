/*
 * Shows a creator's reviews twice over: the first few in a card on the page, and the whole list in
 * a tall sheet. Both draw the same rows from the array that came with the profile, so opening the
 * sheet asks for nothing more here. The only state is whether the sheet is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CreatorPublicProfile, CreatorReview } from '@/contract/creator';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { starsOf } from './profileWords';

/**
 * The card's limit, which also decides whether the way to the sheet is offered: three reviews show
 * no action, four do.
 */
const FIRST = 3;

/** What people wrote about what they bought, or took for free. */
export function Reviews({ creator }: { creator: CreatorPublicProfile }) {
  const { creatorProfile: texts } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const { reviews, profile, numbers } = creator;
  if (!reviews.length) return null;
  // The heading prefers the count that belongs to the rating, which may differ from the number of
  // reviews in the array, and falls back to the array's length when there is no rating.
  return (
    <View>
      <SectionLabel
        first
        text={texts.reviews(numbers?.rating?.count ?? reviews.length)}
        action={reviews.length > FIRST ? texts.seeAll : undefined}
        onAction={() => setOpen(true)}
      />
      <Card style={styles.list}>
        {reviews.slice(0, FIRST).map((review) => (
          <ReviewRow key={review.id} review={review} />
        ))}
      </Card>
      <Sheet
        tall
        open={isOpen}
        onClose={() => setOpen(false)}
        title={texts.reviewsTitle}
        subtitle={`${texts.reviewsSub(profile.displayName ?? '')}\n${texts.reviewsPurpose}`}
      >
        <View style={styles.list}>
          {reviews.map((review) => (
            <ReviewRow key={review.id} review={review} />
          ))}
        </View>
      </Sheet>
    </View>
  );
}

function ReviewRow({ review: { firstName, at, stars, note, item } }: { review: CreatorReview }) {
  const { c } = useTheme();
  const { creatorProfile: texts } = useStrings();
  // A missing name gets a neutral word, which then serves the photo as well as the text. An empty
  // string would be kept, since only null and undefined fall through.
  const name = firstName ?? texts.someone;
  // The spoken label counts the stars that are drawn instead of using the raw value, so a rating
  // of 3.6 is both shown and read as 3. The wording of the bought item is looked up by its kind,
  // so a new kind needs its own entry in texts.reviewFor.
  return (
    <View style={styles.review}>
      <View style={styles.line}>
        <PersonPhoto name={name} size={32} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={typeStyle('row')}>
            {name}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {[texts.reviewFor[item.kind](item.title), shortDate(at)].join(' · ')}
          </Text>
        </View>
        <Text aria-label={texts.stars(starsOf(stars).length)} style={[typeStyle('row'), styles.stars]}>
          {starsOf(stars)}
        </Text>
      </View>
      {note ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{note}</Text> : null}
    </View>
  );
}

/**
 * The card and the sheet share list, so their rows keep the same distance.
 */
const styles = StyleSheet.create({
  list: { gap: 18 },
  review: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  stars: { color: '#E3A008' },
});
