/*
 * Shows what is planned as a month grid or a single week, with the entries of the chosen day or
 * days listed underneath. The outer component holds the mode, the selected day, the month, the
 * narrowing and the day being planned; the inner one fetches the entries, draws them and reports
 * taps back through callbacks. Arrows and mode changes set the selected day and the month so that
 * both agree, because the fetched range follows from the month and the listed week from the
 * selected day. A planned day that is not null opens the create menu, which is rendered beside the
 * body in both layouts.
 */
import { useQuery } from '@tanstack/react-query';
import { Stack, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { calendarGridQuery } from '@/core/queries/calendar';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { useWideShell } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { CreateMenu } from '@/shell/create/CreateMenu';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toHref } from '@/shell/toHref';

import { BesideTools } from '../BesideTools';
import { ManagePage } from '../ManagePage';
import {
  addDays,
  covers,
  dayOf,
  daysFrom,
  daysLabel,
  dayToSelect,
  GRID_DAYS,
  monthAfter,
  monthName,
  monthOf,
  weekOf,
} from './calendarDays';
import { CalendarGrid } from './CalendarGrid';
import { DaySection } from './DaySection';

type Mode = 'month' | 'week';

/** What is planned in the communities for which somebody plans the posts, day by day. */
export function ContentCalendarView({ communityId }: { communityId: string }) {
  const { manageTab } = useStrings();
  const { calendar: words, calendarWeek } = manageTab;
  const router = useRouter();
  const wide = useWideShell();
  const { all } = useMyCommunities();
  // Undefined while the list does not hold this community, hence the optional chaining and the
  // empty name below.
  const community = all.find(({ id }) => id === communityId);
  useCommunityTheme(community);
  const today = dayOf(useNow());
  const [mode, setMode] = useState<Mode>('month');
  // Takes today only on the first render. When today moves on while the page stays open, the
  // selection remains where it was.
  const [selected, setSelected] = useState(today);
  const [month, setMonth] = useState(() => monthOf(today));
  const [narrowed, setNarrowed] = useState(true);
  // The day for which the create menu is open, as its local midnight; null keeps the menu closed.
  const [planned, setPlanned] = useState<number | null>(null);

  // The button at the top plans for the selected day, whereas the button of an empty day passes
  // that day itself, which matters in a week of seven sections.
  const add = <TopButton solid kitIcon="plus" label={words.add} onPress={() => setPlanned(selected)} />;
  const body = (
    <Plans
      communityId={communityId}
      hasOthers={all.filter((each) => mayIn(each, 'posts.manage')).length > 1}
      isCreator={community?.role === 'creator'}
      {...{ mode, month, selected, today, narrowed, wide, setNarrowed }}
      onMode={(next) => {
        setMode(next);
        // Tapping a day changes the selection but not the month, so a day at the edge of the grid
        // may belong to a neighbouring month. Changing the mode brings the month back to the
        // selected day.
        setMonth(monthOf(selected));
      }}
      onSelect={setSelected}
      onMove={(by) => {
        // The first day of the period to show. In a week that holds 5 October 2025, weekOf gives
        // 29 September and one step forward gives 6 October; in month mode a step from October
        // gives 1 November.
        const first = mode === 'week' ? addDays(weekOf(selected), 7 * by) : monthAfter(month, by);
        // The second argument is the first day after the period and no longer belongs to it: seven
        // days on for a week, the next first of the month otherwise.
        const day = dayToSelect(first, mode === 'week' ? addDays(first, 7) : monthAfter(first, 1), today);
        setSelected(day);
        // Keeps the fetched range around the selection. Without it, week mode could walk out of
        // the 42 days that the query covers.
        setMonth(monthOf(day));
      }}
      onAdd={setPlanned}
    />
  );
  const menu = (
    <CreateMenu
      open={planned !== null}
      onClose={() => setPlanned(null)}
      communityId={communityId}
      communityName={community?.name ?? ''}
      prefer={narrowed ? communityId : null}
      at={planned === null ? null : new Date(planned)}
    />
  );
  // Crossing this width swaps the surrounding components, so React mounts the body anew. Mode,
  // selection and narrowing survive because they live above both branches.
  if (!wide)
    return (
      <>
        <ManagePage
          communityId={communityId}
          section={calendarWeek.section}
          purpose={mode === 'week' ? calendarWeek.purpose : words.purpose}
          right={add}
        >
          {body}
        </ManagePage>
        {menu}
      </>
    );
  // A page that was opened directly has nothing to go back to, so it leads to the studio tab
  // instead.
  const back = () => (router.canGoBack() ? router.back() : goToTab(PLACE_HREF.studio));
  return (
    <BesideTools communityId={communityId}>
      <Stack.Screen options={{ headerShown: false }} />
      <Screen
        wide
        bar={<SubTop title={manageTab.tool.calendar} subtitle={words.subtitle} onBack={back} right={add} />}
      >
        <View style={styles.wide}>{body}</View>
      </Screen>
      {menu}
    </BesideTools>
  );
}

interface PlansProps {
  communityId: string;
  /** I plan for other communities, too. */
  hasOthers: boolean;
  isCreator: boolean;
  mode: Mode;
  /**
   * Local midnight of the first day of the month. It decides which days are fetched, in week mode
   * too.
   */
  month: number;
  /**
   * Local midnight of the chosen day. In week mode it also decides which week is shown.
   */
  selected: number;
  today: number;
  /** Only this community's plans. */
  narrowed: boolean;
  wide: boolean;
  setNarrowed: (narrowed: boolean) => void;
  onMode: (mode: Mode) => void;
  onSelect: (day: number) => void;
  /** To the next month or week, or with -1 to the one before. */
  onMove: (by: 1 | -1) => void;
  onAdd: (day: number) => void;
}

function Plans(props: PlansProps) {
  const { communityId, hasOthers, isCreator, mode, month, selected, today, narrowed, wide, onAdd, onMove } =
    props;
  const { c } = useTheme();
  const { creatorMenu, manageTab, uiKit } = useStrings();
  const router = useRouter();
  const words = manageTab.calendar;
  // The Monday on or before the first of the month. For October 2025 that is 29 September, and 42
  // days reach to 9 November. Six weeks hold any month whole: at most 6 days before the first plus
  // 31 make 37.
  const gridStart = weekOf(month);
  // Whoever comes back from planning something finds it here.
  const query = useQuery({
    ...calendarGridQuery(gridStart, addDays(gridStart, GRID_DAYS)),
    subscribed: useScreenFocused(),
  });
  // An entry without a community concerns all of them and stays even when narrowed. Narrowing
  // happens here and not in the query, so switching it needs no new request.
  const entries = (query.data?.items ?? []).filter(
    ({ communityId: of }) => !narrowed || !of || of === communityId,
  );
  const isWeek = mode === 'week';
  const week = daysFrom(weekOf(selected), 7);
  // An error replaces the grid and the days only while there is no data at all; after a failed
  // refetch the earlier entries stay. The arrows remain usable either way. An entry of several
  // days appears under each listed day that it covers.
  return (
    <View style={styles.plans}>
      <Segmented
        kind="value"
        label={words.view}
        value={mode}
        onChange={props.onMode}
        options={[
          { key: 'month', label: words.month },
          { key: 'week', label: words.week },
        ]}
      />
      {hasOthers ? (
        <Segmented
          label={words.whose}
          value={narrowed ? 'here' : 'everywhere'}
          onChange={(key) => props.setNarrowed(key === 'here')}
          options={[
            { key: 'here', label: words.here },
            { key: 'everywhere', label: words.everywhere },
          ]}
        />
      ) : null}
      <Card style={[styles.grid, !wide && styles.tight]}>
        <View style={styles.head}>
          <TopButton
            inset
            size={36}
            kitIcon="back"
            label={isWeek ? words.weekBefore : uiKit.monthBefore}
            onPress={() => onMove(-1)}
          />
          <Text aria-live="polite" style={[typeStyle('heading'), styles.name, { color: c.ink }]}>
            {isWeek ? daysLabel(week[0]!, week[6]!) : monthName(month)}
          </Text>
          <TopButton
            inset
            size={36}
            kitIcon="chev"
            label={isWeek ? words.weekAfter : uiKit.monthAfter}
            onPress={() => onMove(1)}
          />
        </View>
        {query.error && !query.data ? null : (
          <CalendarGrid
            days={isWeek ? week : daysFrom(gridStart, GRID_DAYS)}
            {...{ entries, month, today, selected, wide }}
            onSelect={props.onSelect}
          />
        )}
      </Card>
      {query.error && !query.data ? (
        <ReadFailed error={query.error} onRetry={query.refetch} />
      ) : (
        (isWeek ? week : [selected]).map((day) => (
          <DaySection
            key={day}
            communityId={communityId}
            day={day}
            today={today}
            entries={entries.filter((entry) => covers(entry, day))}
            loading={query.isFetching}
            named={!narrowed}
            onAdd={() => onAdd(day)}
          />
        ))
      )}
      {query.data?.unavailable.length ? (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.unavailable}</Text>
      ) : null}
      {isCreator ? (
        <Card kind="list">
          <Row
            chevron
            leading={<KitTile round soft tone="blue" icon="sparkle" />}
            title={manageTab.tool.summary}
            meta={creatorMenu.hints.summary}
            onPress={() => router.push(toHref(`/(app)/community/${communityId}/growth/summary`))}
          />
        </Card>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%', maxWidth: 1100, alignSelf: 'center', paddingTop: 16 },
  plans: { gap: 12 },
  grid: { gap: 8 },
  tight: { paddingHorizontal: 8 },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, textAlign: 'center' },
});
