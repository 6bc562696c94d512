/*
 * Shows what members rated their chats: a card with the average and a bar for each star row, then
 * the single ratings, newest first. Everything comes from one query of all sessions, from which
 * the unrated ones are dropped. The same filtered list feeds both ratingSpread and the rows, so
 * the figures on the card and the ratings beneath it cover the same chats.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { allSessionsQuery } from '@/core/queries/consults';
import { Card } from '@/kit/cards/Card';
import { CardCell } from '@/kit/cards/CardCell';
import { StarGlyph } from '@/kit/choices/StarPicker';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap, pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { useConsultBack } from '../chat/useConsultBack';
import { dayOf } from '../consultTimes';
import { ratingSpread } from '../consultWords';

const GOLD = '#E3A008';

/** What members thought of their chats. */
export function StaffRatings({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const { c } = useTheme();
  const back = useConsultBack(communityId);
  const words = useStrings().nicheA.consultManage.ratings;
  const query = useQuery(allSessionsQuery(communityId));
  // flatMap filters and narrows in one step: a session without a rating yields an empty array and
  // vanishes, and for the others the type of `rating` is no longer nullable, so the code below
  // reads it without checks. The arguments of byText are swapped to put the latest first.
  const rated = (query.data ?? [])
    .flatMap(({ id, member, rating }) => (rating ? [{ id, member, rating }] : []))
    .toSorted((a, b) => byText(b.rating.at, a.rating.at));
  const { avg, count, rows } = ratingSpread(rated.map(({ rating }) => rating.stars));
  // Calls a hook, so it has to stay above the early return; below it, the number of hooks would
  // change once the first ratings arrive.
  const paddingBottom = useSafeBottom() + 28;
  const top = <SubTop title={words.title} onBack={back} />;
  // A count of 0 has two causes. Before the query has data the list is empty as well, so
  // `query.data` tells "nobody has rated yet" from "still loading or failed".
  if (count === 0)
    return (
      <Screen bar={top}>
        {query.data ? (
          <EmptyState kitIcon="star" title={words.none} body={words.noneBody} />
        ) : (
          <PageLoad query={query} communityId={communityId} />
        )}
      </Screen>
    );
  // The screen's own scrolling and padding are off because List scrolls and brings its padding
  // along. The spread card is passed as the head of the list, so it scrolls away with the rows.
  return (
    <Screen scroll={false} padded={false} style={styles.body} bar={top}>
      <List
        rows={rated}
        keyOf={({ id }) => id}
        rowStyle={styles.row}
        contentStyle={{ paddingTop: 12, paddingBottom }}
        head={
          <Card style={styles.spread}>
            <View style={styles.average}>
              <Text style={[typeStyle('title'), { color: c.ink }]}>{avg}</Text>
              <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{words.count(count)}</Text>
            </View>
            <View style={styles.bars}>
              {rows.map(({ stars, share }) => (
                <View key={stars} style={styles.bar}>
                  <Text style={[typeStyle('metaSm'), styles.star, { color: c.meta }]}>{stars}</Text>
                  <View style={styles.fill}>
                    <ProgressBar value={share} tone="gold" height={6} accessibilityLabel={`${stars} ★`} />
                  </View>
                </View>
              ))}
            </View>
          </Card>
        }
        draw={(each) => {
          // The rows are the very objects of `rated`, so comparing by reference finds the ends of
          // the list. The first has no hairline above it; a sole rating is both first and last.
          // With 4 stars, glyphs 1 to 4 are on in gold and the fifth takes the track colour.
          const { member, rating } = each;
          const name = member.name ?? member.alias;
          return (
            <CardCell first={each === rated[0]} last={each === rated.at(-1)}>
              {each === rated[0] ? null : <Hair />}
              <Row
                wrap
                leading={<PersonPhoto size={40} name={name} uri={publicAssetUrl(member.avatarKey)} />}
                title={name}
                meta={[dayOf(rating.at), rating.note].filter(Boolean).join(' · ')}
                right={
                  <View style={styles.stars} accessibilityLabel={`${rating.stars} ★`}>
                    {[1, 2, 3, 4, 5].map((star) => (
                      <StarGlyph
                        key={star}
                        size={14}
                        on={star <= rating.stars}
                        color={star <= rating.stars ? GOLD : c.track}
                      />
                    ))}
                  </View>
                }
              />
            </CardCell>
          );
        }}
      />
    </Screen>
  );
}

/**
 * `body` drops the bottom padding of the screen, since the list content already ends with the safe
 * area plus 28. The fixed width of `star` lets the bars start at the same place whatever digit
 * stands before them.
 */
const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  spread: { flexDirection: 'row', alignItems: 'center', gap: 20, marginBottom: gap.block },
  average: { alignItems: 'center', gap: 2, minWidth: 72 },
  bars: { flex: 1, minWidth: 0, gap: 6 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  star: { width: 10, textAlign: 'center' },
  fill: { flex: 1, minWidth: 0 },
  stars: { flexDirection: 'row', gap: 1 },
});
