/*
 * Lists the reader's own calls across communities, split by the clock into coming and past ones.
 * Both groups share the same `row`, which leads to the booking's page. A coming call gets its own
 * card with buttons for the calendar and, while live, for joining; past calls share a single card.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { myBookingsQuery } from '@/core/queries/bookings';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { whenWords } from '@/features/events/calls/callWords';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toHref } from '@/shell/toHref';
import { useJoinCall } from '@/shell/useJoinCall';
import { usePaneBack } from '@/shell/usePaneBack';

import { addCallToCalendar } from '../booked/addCallToCalendar';
import { isComing, isLive, latestFirst, soonestFirst } from '../bookingRules';
import { bookingPath } from '../callHrefs';
import { CallPhoto } from './CallPhoto';

/** The calls that I have booked, in all communities. */
export function MyCalls() {
  const strings = useStrings();
  const { calls, community, convEvents } = strings;
  const { mine } = calls;
  const router = useRouter();
  // No community is given here, unlike on a community's own page, because the rows can belong to
  // different ones.
  const join = useJoinCall();
  const now = useNow();
  useAccountTheme();
  const query = useQuery(myBookingsQuery());
  // Pending and cancelled bookings are dropped before the split, so someone who has only those
  // ends up with an empty `all`. It is empty during loading too.
  const all = query.data?.filter(({ status }) => status === 'confirmed' || status === 'completed') ?? [];
  // `past` is the exact opposite of this test, so a call moves from one group to the other as
  // `now` advances and never shows in both.
  const coming = all.filter((call) => isComing(call, now)).toSorted(soonestFirst);
  const past = all.filter((call) => !isComing(call, now)).toSorted(latestFirst);

  // The key matters for the past calls, which are mapped straight to rows; among the coming ones
  // the surrounding card carries it. The full name steps in when `firstWords` gives an empty text.
  const row = ({ id, communityId, type, with: { name }, startsAt }: CallBooking) => (
    <Row
      key={id}
      chevron
      wrap
      leading={<CallPhoto communityId={communityId} name={name} />}
      title={type.title}
      meta={community.one.callWith(firstWords(name) || name, whenWords(startsAt, strings))}
      onPress={() => router.push(toHref(bookingPath(communityId, id)))}
    />
  );
  const empty = (
    <EmptyState
      kitIcon="video"
      title={mine.none}
      action={mine.home}
      onAction={() => goToTab(PLACE_HREF.index)}
    />
  );
  // `ListState` stands in whenever there is nothing to list, whatever the query's state. The
  // "past" label counts as the first one only if no coming calls stand above it.
  return (
    <CoursePageFrame header={<SubTop title={mine.title} onBack={usePaneBack()} />}>
      {all.length === 0 ? <ListState query={query} empty={empty} /> : null}
      {coming.length > 0 ? <SectionLabel first text={mine.coming} /> : null}
      {coming.map((call) => (
        <Card key={call.id} kind="list" divided={false}>
          {row(call)}
          <View style={styles.minis}>
            {isLive(call, now) ? (
              <Button
                variant="mini"
                miniTone="p"
                kitIcon="video"
                title={mine.join}
                onPress={() => join(call)}
              />
            ) : null}
            <Button
              variant="mini"
              kitIcon="cal"
              title={convEvents.buyOne04.actionAddToCalendar}
              onPress={() => addCallToCalendar(call)}
            />
          </View>
        </Card>
      ))}
      {past.length > 0 ? <SectionLabel first={coming.length === 0} text={mine.past} /> : null}
      {past.length > 0 ? <Card kind="list">{past.map(row)}</Card> : null}
    </CoursePageFrame>
  );
}

/**
 * Buttons wrap onto a second line when translated titles are too long for one.
 */
const styles = StyleSheet.create({
  minis: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
});
