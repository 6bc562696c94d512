import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { Program } from '@/contract/programs';
import { byText } from '@/core/format/byText';
import { rupees } from '@/core/format/rupees';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useAskCreator } from '@/shell/communities/useAskCreator';
import { useNicheNew } from '@/shell/create/useNicheNew';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { useProgramKindLabel } from '../frame/wording';
import { todayOf } from '../programDays';
import { useCheckinInbox, useProgramList, useProgramProgress } from '../usePrograms';
import { catalogueOrder, isRunning, isShown, missedDays } from './listRules';

interface ListProps {
  communityId: string;
  communityName: string;
}

const PLAN_NICHES = ['health_nutrition', 'beauty'];
const KIND_ICON: Record<Program['kind'], KitIconName> = {
  workout: 'dumbbell',
  meal: 'utensils',
  practice: 'check',
};
const TONES = ['blue', 'orange', 'green', 'violet'] as const;

/** A community's programs, as its coach, its members, or those of a niche with plans see them. */
export function ProgramList({ creator, ...props }: ListProps & { creator: boolean }) {
  const niche = useMine(props.communityId)?.niche;
  if (creator) return <CreatorProgramList {...props} />;
  return niche && PLAN_NICHES.includes(niche) ? (
    <NichePlans {...props} isRoutine={niche === 'beauty'} />
  ) : (
    <MemberProgramList {...props} />
  );
}

function useTop({ communityId, communityName }: ListProps) {
  const back = usePaneBack();
  const { programs } = useStrings();
  const niche = useMine(communityId)?.niche;
  const title = useNicheHubLabels(niche)('programs') ?? programs.title;
  return <SubTop title={title} subtitle={communityName} onBack={back} />;
}

const programHref = (communityId: string, programId: string) =>
  toHref(`/community/${communityId}/programs/${programId}`);

function MemberProgramList(props: ListProps) {
  const { communityId } = props;
  const words = useStrings().programs.list;
  const query = useProgramList(communityId);
  const ask = useAskCreator(communityId);
  const shown = (query.data ?? []).filter(isShown).toSorted((a, b) => a.days - b.days);
  const running = shown.filter(isRunning);
  const others = shown.filter((program) => !isRunning(program));
  return (
    <Screen bar={useTop(props)}>
      {shown.length > 0 ? (
        <Stack style={{ paddingTop: 12 }}>
          {running.length > 0 ? <SectionLabel first text={words.yours} /> : null}
          {running.map((program) => (
            <ProgramCard key={program.id} communityId={communityId} program={program} />
          ))}
          {running.length > 0 && others.length > 0 ? <SectionLabel text={words.others} /> : null}
          {others.map((program, at) => (
            <ProgramCard key={program.id} communityId={communityId} program={program} at={at} />
          ))}
        </Stack>
      ) : (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="dumbbell"
              title={words.none}
              body={words.noneBody}
              action={ask.label}
              onAction={ask.onPress}
            />
          }
        />
      )}
    </Screen>
  );
}

function CreatorProgramList(props: ListProps) {
  const { communityId } = props;
  const router = useRouter();
  const { inboxTitle, list: words } = useStrings().programs;
  const query = useProgramList(communityId);
  const waiting = useCheckinInbox(communityId, 'awaiting').data?.counts.awaiting ?? 0;
  const niche = useMine(communityId)?.niche;
  const create = useNicheNew(communityId, niche, 'programs');
  const list = (query.data ?? []).toSorted((a, b) => byText(b.createdAt, a.createdAt));
  return (
    <Screen bar={useTop(props)} create={list.length > 0 ? { title: words.create, onPress: create } : null}>
      {list.length > 0 ? (
        <Stack style={{ paddingTop: 12 }}>
          {waiting > 0 || list.some(({ checkinWeekday }) => checkinWeekday !== null) ? (
            <Card kind="list">
              <Row
                chevron
                title={waiting > 0 ? words.inbox : inboxTitle}
                right={waiting > 0 ? <Tag tone="accent" label={String(waiting)} /> : null}
                onPress={() => router.push(toHref(`/community/${communityId}/programs/checkins`))}
              />
            </Card>
          ) : null}
          {list.map((program, at) => (
            <ProgramCard key={program.id} staff communityId={communityId} program={program} at={at} />
          ))}
        </Stack>
      ) : (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="dumbbell"
              title={words.noneCoach}
              body={words.noneCoachBody}
              action={words.create}
              onAction={create}
            />
          }
        />
      )}
    </Screen>
  );
}

interface ProgramCardProps {
  communityId: string;
  program: Program;
  at?: number;
  staff?: boolean;
}

/** One program in the lists of coaches and members. */
function ProgramCard({ communityId, program, at = 0, staff = false }: ProgramCardProps) {
  const router = useRouter();
  const { programs, nicheB } = useStrings();
  const kindOf = useProgramKindLabel();
  const { kind, title, days, myProgress, locked, publishedAt, enrolledCount } = program;
  const price = program.sellPricePaise ?? program.pricePaise;
  const runs = isRunning(program);
  const facts = [
    kindOf(kind),
    programs.days(days),
    staff && enrolledCount > 0 && programs.list.members(enrolledCount),
  ];
  const end = staff ? (
    publishedAt ? null : (
      <Tag label={programs.list.draft} />
    )
  ) : runs ? (
    <Tag tone="mint" label={nicheB.buyRows.youreOnIt} />
  ) : locked ? (
    <Tag label={price ? rupees(price) : nicheB.plans.locked} />
  ) : null;
  return (
    <Card kind="list">
      <Row
        wrap
        chevron={!end}
        leading={<KitTile size={48} icon={KIND_ICON[kind]} tone={TONES[at % TONES.length]} />}
        title={title}
        meta={
          <View style={{ gap: 8 }}>
            <MetaLine text={facts.filter(Boolean).join(' · ')} />
            {runs && myProgress ? (
              <ProgressBar
                value={todayOf(myProgress, program) / Math.max(1, days)}
                accessibilityLabel={programs.dayOf(todayOf(myProgress, program), days)}
              />
            ) : null}
          </View>
        }
        right={end}
        onPress={() => router.push(programHref(communityId, program.id))}
      />
    </Card>
  );
}

function MetaLine({ text, lines }: { text: string; lines?: number }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={lines} style={[typeStyle('meta'), { color: c.meta }]}>
      {text}
    </Text>
  );
}

const ROUTINE_LOOK = {
  tones: ['violet', 'teal', 'pink', 'gold'],
  icons: ['shield', 'sun', 'sparkle', 'repeat'],
  running: { tone: 'pink', icon: 'repeat' },
} as const;
const PLAN_LOOK = {
  tones: ['pink', 'violet', 'gold', 'teal'],
  icons: ['heart', 'heart', 'sun', 'utensils'],
  running: { tone: 'green', icon: 'utensils' },
} as const;

/** Diet plans or routines, as a catalogue. */
function NichePlans({ isRoutine, ...props }: ListProps & { isRoutine: boolean }) {
  const { communityId } = props;
  const router = useRouter();
  const { programs, nicheB } = useStrings();
  const words = nicheB.plans;
  const query = useProgramList(communityId);
  const ask = useAskCreator(communityId);
  const look = isRoutine ? ROUTINE_LOOK : PLAN_LOOK;
  const shown = (query.data ?? []).filter(isShown);
  const running = shown.filter(isRunning);
  const catalogue = catalogueOrder(shown.filter((program) => !isRunning(program)));
  // What people follow opens at its day.
  const dayPage = isRoutine ? 'routine' : 'diet-plan';
  const open = (program: Program) => () =>
    router.push(
      isRunning(program) && program.kind === (isRoutine ? 'practice' : 'meal')
        ? toHref(`/community/${communityId}/${dayPage}/${program.id}`)
        : programHref(communityId, program.id),
    );
  const metaOf = (program: Program) => {
    const price = program.pricePaise === null ? null : rupees(program.pricePaise);
    const first = program.description?.split('\n')[0]?.trim();
    const parts = isRoutine
      ? [first, program.productId === null ? words.free : price]
      : [programs.days(program.days), program.locked && price, program.coachDietitian && words.byDietitian];
    return parts.filter(Boolean).join(' · ');
  };
  const endOf = (program: Program) => {
    const isFree = program.productId === null;
    const button = (title: string) => <Button variant="mini" title={title} onPress={open(program)} />;
    if (isRoutine) return button(isFree ? words.start : words.view);
    if (program.locked) return <Tag label={words.locked} />;
    return isFree ? <Tag tone="mint" label={nicheB.buyRows.freeForMembers} /> : button(words.view);
  };
  return (
    <Screen bar={useTop(props)}>
      {shown.length > 0 ? (
        <Stack style={{ paddingTop: 12 }}>
          {running.length > 0 ? <SectionLabel first text={words.running} /> : null}
          {running.length > 0 ? (
            <Card kind="list" divided>
              {running.map((program) => (
                <Row
                  key={program.id}
                  topAligned
                  leading={<KitTile size={48} {...look.running} />}
                  title={program.title}
                  meta={
                    <View>
                      <YourDayLine communityId={communityId} p={program} withStreak={isRoutine} />
                      <View style={{ marginTop: 8 }}>
                        <ProgressBar
                          value={
                            program.myProgress
                              ? todayOf(program.myProgress, program) / Math.max(1, program.days)
                              : 0
                          }
                          accessibilityLabel={program.title}
                        />
                      </View>
                      <View style={{ flexDirection: 'row', marginTop: 8 }}>
                        <Tag tone="mint" label={nicheB.buyRows.youreOnIt} />
                      </View>
                    </View>
                  }
                  right={
                    <Button
                      variant="mini"
                      title={isRoutine ? words.open : nicheB.buyRows.today}
                      onPress={open(program)}
                    />
                  }
                  onPress={open(program)}
                />
              ))}
            </Card>
          ) : null}
          {running.length > 0 && catalogue.length > 0 ? <SectionLabel text={words.all} /> : null}
          {catalogue.length > 0 ? (
            <Card kind="list" divided>
              {catalogue.map((program, at) => (
                <Row
                  key={program.id}
                  wrap
                  leading={<KitTile size={48} tone={look.tones[at % 4]} icon={look.icons[at % 4]} />}
                  title={program.title}
                  meta={metaOf(program)}
                  right={endOf(program)}
                  onPress={open(program)}
                />
              ))}
            </Card>
          ) : null}
        </Stack>
      ) : (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon={look.running.icon}
              title={programs.list.none}
              body={programs.list.noneBody}
              action={ask.label}
              onAction={ask.onPress}
            />
          }
        />
      )}
    </Screen>
  );
}

interface YourDayLineProps {
  communityId: string;
  p: Program;
  withStreak: boolean;
}

/** "Day 12 of 28 · 3 days in a row" */
function YourDayLine({ communityId, p, withStreak }: YourDayLineProps) {
  const { programs, nicheB } = useStrings();
  const streak = useProgramProgress(communityId, p.id, withStreak).data?.streak ?? 0;
  const missed = missedDays(p);
  const second = streak > 0 ? nicheB.plans.streak(streak) : missed > 0 ? nicheB.plans.missed(missed) : null;
  const text = [programs.dayOf(p.myProgress ? todayOf(p.myProgress, p) : 1, p.days), second]
    .filter(Boolean)
    .join(' · ');
  return <MetaLine text={text} lines={1} />;
}
