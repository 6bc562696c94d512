import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Batch, BatchDetail } from '@/contract/batches';
import type { NicheKey } from '@/contract/niche';
import { useDay } from '@/core/clock/useTimely';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { LBar } from '@/kit/learn/LBar';
import { LCard } from '@/kit/learn/LCard';
import { LDisc } from '@/kit/learn/LDisc';
import { LHead } from '@/kit/learn/LHead';
import { LList } from '@/kit/learn/LList';
import { LNote } from '@/kit/learn/LNote';
import { LRow } from '@/kit/learn/LRow';
import { LRuns } from '@/kit/learn/LRuns';
import { LStepList } from '@/kit/learn/LStepList';
import { SectionHead } from '@/kit/page/SectionHead';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/Strings';

import { useBatch } from '../batchReads';
import { useEnterClass } from '../page/NextClass';
import { weekOfCohort } from '../weeks';
import { batchHref, nextDay, PlaceTag, useFeeText, useSeatsText } from './BatchRows';
import { useLanguageTag } from './languages';
import { splitBatches } from './splitBatches';

interface CohortsPhoneListProps {
  communityId: string;
  batches: readonly Batch[];
  niche: NicheKey | null | undefined;
  title: string;
  subtitle: string;
}

/** Cohorts, as members see them on phones. */
export function CohortsPhoneList({ communityId, batches, niche, title, subtitle }: CohortsPhoneListProps) {
  const { nicheB, newLookLearn } = useStrings();
  const words = nicheB.cohort;
  const { mine, open } = splitBatches(batches);
  const isBusiness = niche === 'business';
  const longest = Math.max(0, ...batches.map(({ weeks }) => weeks ?? 0));
  const seats = open[0]?.capacity;
  const purpose =
    isBusiness && seats && longest
      ? words.purposeBiz(seats, longest)
      : longest
        ? words.purpose(longest)
        : words.purposeAny;
  return (
    <Stack>
      <LHead title={title} subtitle={subtitle} purpose={purpose} />
      {mine.length > 0 ? <SectionHead title={words.yours} /> : null}
      {mine.length > 0 ? (
        <LList>
          {mine.map((batch) => (
            <YourRow key={batch.id} communityId={communityId} batch={batch} />
          ))}
        </LList>
      ) : null}
      {mine.length > 0 && open.length > 0 ? (
        <SectionHead title={newLookLearn.cohorts.soonHead} count={open.length} />
      ) : null}
      {open.length > 0 ? (
        <LList>
          {open.map((batch) => (
            <OpenRow key={batch.id} communityId={communityId} batch={batch} />
          ))}
        </LList>
      ) : null}
      {isBusiness && open[0] ? <BizWeeks communityId={communityId} batchId={open[0].id} /> : null}
      {isBusiness ? null : (
        <LNote>
          <LRuns boldEven parts={words.orCourse} />
        </LNote>
      )}
    </Stack>
  );
}

interface RowProps {
  communityId: string;
  batch: Batch;
}

const TONES = { blue: '#2563EB', green: '#0F9D8A', orange: '#E8481C' } as const;

interface JobProps {
  icon: KitIconName;
  tone: keyof typeof TONES;
  title: string;
  meta?: string | null;
  act: string;
  actIcon?: KitIconName;
  go: () => void;
  open: () => void;
}

/** Something to do now. */
const Job = ({ icon, tone, title, meta, act, actIcon, go, open }: JobProps) => (
  <LRow
    wrap
    leading={<LDisc icon={icon} color={TONES[tone]} />}
    title={title}
    meta={meta}
    right={<Button variant="mini" miniTone="p" kitIcon={actIcon} title={act} onPress={go} />}
    onPress={open}
  />
);

/** A bar, with a line under it. */
function Under({
  value,
  scarce = false,
  children,
}: {
  value: number;
  scarce?: boolean;
  children?: ReactNode;
}) {
  const { c } = useTheme();
  return (
    <View style={{ gap: 6, marginTop: 8 }}>
      <LBar scarce={scarce} value={value} />
      {children ? <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{children}</Text> : null}
    </View>
  );
}

/** How far a cohort is, or when it starts. */
function weekText(batch: Batch, now: number, words: Strings['nicheB']['cohort']) {
  const { week, of } = weekOfCohort(batch, now);
  const begun = of ? words.weekOf(week, of) : words.weekOnly(week);
  return { week, of, text: week === 0 ? words.starts(weekdayDay(batch.startsOn, INDIA)) : begun };
}

/** A class that can be joined now comes before how far the cohort is. */
function YourRow({ communityId, batch }: RowProps) {
  const router = useRouter();
  const { nicheB, batches } = useStrings();
  const words = nicheB.cohort;
  const { enter } = useEnterClass(communityId, batch.id, batches.join);
  const { nextSession } = batch;
  const open = () => router.push(batchHref(communityId, batch.id));
  const now = useDay();
  if (nextSession?.canJoin)
    return (
      <Job
        icon="video"
        tone="orange"
        title={batch.name}
        meta={[batches.nextClass, batches.liveNow].join(' · ')}
        act={nicheB.batch.joinClass}
        go={() => enter(nextSession)}
        open={open}
      />
    );
  const { of, week, text } = weekText(batch, now, words);
  return (
    <LRow
      wrap
      chevron
      leading={<CalendarDate iso={nextDay(batch)} />}
      title={batch.name}
      meta={text}
      under={of ? <Under value={week / of} /> : null}
      right={<PlaceTag batch={batch} />}
      onPress={open}
    />
  );
}

function OpenRow({ communityId, batch }: RowProps) {
  const router = useRouter();
  const { nicheB } = useStrings();
  const tag = useLanguageTag()(batch.languages);
  const fee = useFeeText()(batch);
  const seats = useSeatsText()(batch);
  const { text } = weekText(batch, useDay(), nicheB.cohort);
  return (
    <LRow
      wrap
      leading={<CalendarDate iso={nextDay(batch)} />}
      title={batch.name}
      meta={[text, fee, tag].filter(Boolean).join(' · ')}
      under={
        batch.capacity ? (
          <Under scarce value={batch.seatsTaken / Math.max(1, batch.capacity)}>
            {seats}
          </Under>
        ) : null
      }
      right={
        <Button
          variant="mini"
          miniTone="p"
          title={nicheB.batch.join}
          onPress={() => router.push(batchHref(communityId, batch.id, '?join=1'))}
        />
      }
      onPress={() => router.push(batchHref(communityId, batch.id))}
    />
  );
}

interface WeeksLineProps {
  batch: Pick<BatchDetail, 'projects'>;
  label: string;
  /** "week" numbers the steps by their week. */
  word?: string;
}

/** What each week brings. */
export function WeeksLine({ batch: { projects }, label, word }: WeeksLineProps) {
  const words = useStrings().nicheB.cohort;
  if (projects.length === 0) return null;
  return (
    <Stack>
      <SectionHead title={label} />
      <LCard pad>
        <LStepList
          steps={projects.map(({ title, about }, at) => ({
            title,
            state: 'next',
            meta:
              word === 'week'
                ? about
                  ? words.weekLine(at + 1, about)
                  : words.weekOf(at + 1, projects.length)
                : about,
          }))}
        />
      </LCard>
    </Stack>
  );
}

function BizWeeks({ communityId, batchId }: { communityId: string; batchId: string }) {
  const { data } = useBatch(communityId, batchId);
  const { eachWeekBiz } = useStrings().nicheB.cohort;
  return data ? <WeeksLine batch={data} label={eachWeekBiz} word="week" /> : null;
}
