import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProgramCheckin, ProgramDetail, ProgramProgress } from '@/contract/programs';
import { byText } from '@/core/format/byText';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { ToolChips } from '@/kit/choices/ToolChips';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { metricChange, metricMeta, metricValue, MOOD_FACES, orderedMetrics } from '../checkins/metrics';
import type { ProgramContext } from '../frame/useProgramContext';
import { useSelectedDay } from '../follow/useSelectedDay';
import { isOfRun, useMyCheckins } from '../usePrograms';
import { DayStrip } from './DayStrip';
import { ItemRow } from './ItemRow';
import { WeekChart } from './WeekChart';

interface ProgressViewProps {
  communityId: string;
  program: ProgramDetail;
  progress: ProgramProgress;
  context: ProgramContext;
}

/** Looking back at a run: its days, its numbers, how the weeks felt. */
export function ProgressView({ communityId, program, progress, context }: ProgressViewProps) {
  const { c } = useTheme();
  const router = useRouter();
  const back = usePaneBack();
  const strings = useStrings();
  const words = strings.programs;
  const { today, selected, select } = useSelectedDay(progress, program);
  const [metric, setMetric] = useState<string | null>(null);
  const sent = useMyCheckins(communityId, program.id).data?.checkins ?? [];
  const checkins = sent.filter(isOfRun(progress)).toSorted((a, b) => a.week - b.week);
  // What was sent in an earlier run, and what the coach wrote back, stays readable.
  const earlier = sent
    .filter((each) => !isOfRun(progress)(each))
    .toSorted((a, b) => byText(a.createdAt, b.createdAt));
  const keys = [...new Set(checkins.flatMap(({ metrics }) => orderedMetrics(metrics).map(([key]) => key)))];
  const shown = metric ?? keys[0];
  const points = checkins.flatMap(({ week, metrics }) =>
    shown && metrics[shown] !== undefined ? [{ week, value: metrics[shown] }] : [],
  );
  const day = program.dayList[selected - 1];
  const listOf = (title: string, list: readonly ProgramCheckin[]) =>
    list.length > 0 ? (
      <>
        <SectionLabel text={title} />
        <Card kind="list" divided>
          {list.toReversed().map(({ id, week, mood, note, state }) => (
            <Row
              key={id}
              chevron
              leading={
                mood ? <Text style={{ fontSize: 24, lineHeight: 30 }}>{MOOD_FACES[mood - 1]}</Text> : null
              }
              title={words.weekN(week)}
              meta={
                state === 'replied'
                  ? words.checkin.reply(context.coachName)
                  : (note ?? words.checkin.awaiting)
              }
              onPress={() =>
                router.push(toHref(`/community/${communityId}/programs/${program.id}/checkins/${id}`))
              }
            />
          ))}
        </Card>
      </>
    ) : null;
  return (
    <ProgramActionScreen
      top={
        <SubTop
          title={words.notStarted.progressTitle}
          subtitle={words.notStarted.crumb(program.title, context.communityName)}
          onBack={back}
        />
      }
    >
      <StatTiles
        stats={[
          { label: words.progress.done, value: `${progress.daysDone}/${program.days}` },
          { label: words.progress.streak, value: String(progress.streak) },
          { label: words.progress.left, value: String(Math.max(0, program.days - progress.currentDay)) },
        ]}
      />
      <DayStrip
        current={today}
        selected={selected}
        onSelect={select}
        strip={program.dayList.map(({ day: number, items, itemCount }) => ({
          day: number,
          total: itemCount,
          done: items.filter(({ done }) => done).length,
        }))}
      />
      {day ? <SectionLabel text={words.dayTitle(day.day, day.title)} /> : null}
      {day && day.items.length > 0 ? (
        <Card kind="list" divided>
          {day.items.map((item) => (
            <ItemRow key={item.id ?? item.idx} kind={program.kind} item={item} />
          ))}
        </Card>
      ) : day?.toCome ? (
        <Note kitIcon="clock" tone="meta" text={words.page.notOut} />
      ) : (
        <Note
          kitIcon={program.kind === 'meal' ? 'utensils' : 'sun'}
          tone="meta"
          text={program.kind === 'meal' ? words.page.noMeals : words.page.restDay}
        />
      )}
      {points.length > 0 ? <SectionLabel text={words.progress.numbers} /> : null}
      {shown && points.length > 0 ? (
        <Card style={{ gap: 12 }}>
          {keys.length > 1 ? (
            <ToolChips
              scroll
              variant="radio"
              options={keys.map((key) => ({ key, label: metricMeta(key, strings).label }))}
              isOn={(key) => key === shown}
              onPick={setMetric}
            />
          ) : null}
          <View style={styles.newest}>
            <Text style={[typeStyle('title'), { color: c.ink }]}>
              {metricValue(shown, points.at(-1)!.value, strings)}
            </Text>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>
              {dotted(
                words.weekN(points.at(-1)!.week),
                points.length > 1 && metricChange(points.at(-1)!.value, points[0]!.value),
              )}
            </Text>
          </View>
          <WeekChart
            points={points}
            label={points.map(({ value }) => metricValue(shown, value, strings)).join(', ')}
          />
        </Card>
      ) : null}
      {listOf(words.progress.weeks, checkins)}
      {listOf(words.progress.earlier, earlier)}
    </ProgramActionScreen>
  );
}

const styles = StyleSheet.create({
  newest: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
});
