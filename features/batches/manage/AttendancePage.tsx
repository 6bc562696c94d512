import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AttendanceMark, AttendanceSheet } from '@/contract/batches';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { useTimely } from '@/core/clock/useTimely';
import { byText } from '@/core/format/byText';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ToolChips } from '@/kit/choices/ToolChips';
import { useWideKind } from '@/kit/layout/windowKind';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { IoMark } from '@/kit/marks/IoMark';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { usePaneBack } from '@/shell/usePaneBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { classTime } from '../batchLabels';
import { useAttendanceSheet } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { attendanceOf, nextMark } from './attendanceOf';
import { saveAttendance } from './manageCalls';
import { namesIn } from './placeNames';

const ART = ['violet', 'pink', 'teal', 'orange', 'blue', 'green', 'gold'] as const;
const MARKS = {
  present: { dir: 'in', icon: 'check' },
  late: { dir: 'in', icon: 'clock' },
  absent: { dir: 'out', icon: 'x' },
  excused: { dir: 'out', icon: 'x' },
} as const;

const CHIPS = ['present', 'late', 'absent', 'excused'] as const;

interface AttendancePageProps extends BatchIds {
  /** The newest class that has begun, when the address names none. */
  sessionId?: string;
}

/** Who came to a class. */
export function AttendancePage({ sessionId, ...ids }: AttendancePageProps) {
  const words = useStrings().batches;
  const query = useAttendanceSheet(ids.communityId, ids.batchId);
  const begun = query.data?.sessions.filter(
    ({ startsAt }) => Date.parse(startsAt) <= platformTime(query.dataUpdatedAt),
  );
  const session =
    query.data?.sessions.find(({ id }) => id === sessionId) ??
    begun?.toSorted((a, b) => byText(b.startsAt, a.startsAt))[0];
  if (query.data && session && query.data.rows.length > 0)
    return (
      <Marks
        key={session.id}
        ids={ids}
        sheet={query.data}
        sessionId={session.id}
        startsAt={session.startsAt}
      />
    );
  return (
    <ManagePage communityId={ids.communityId} title={words.sheet.title}>
      <ListState
        query={query}
        empty={<EmptyState kitIcon="users" title={words.sheet.none} body={words.sheet.noneBody} />}
      />
    </ManagePage>
  );
}

interface MarksProps {
  ids: BatchIds;
  sheet: AttendanceSheet;
  sessionId: string;
  startsAt: string;
}

/** Before a class begins, its teacher reads here who can't come; nobody is marked yet. */
function Marks({ ids, sheet, sessionId, startsAt }: MarksProps) {
  const router = useRouterHere();
  const paneBack = usePaneBack();
  const words = useStrings().batches;
  const lang = useLocale();
  const explain = useErrorText();
  const hasBegun = useTimely((now) => Date.parse(startsAt) <= now);
  const invalidate = useInvalidateBatches(ids.communityId);
  const [changes, setChanges] = useState<Record<string, NonNullable<AttendanceMark>>>({});
  const guard = useLeaveGuard(changes);
  useKeptForm(`attendance.${sessionId}`, changes, setChanges);
  const isPhone = useWideKind() === 'phone';
  const { marked, auto, told } = attendanceOf(sheet, sessionId);
  const nameOf = namesIn(sheet.rows);
  const leave = () => (router.canGoBack() ? router.back() : paneBack());
  const save = useMutation({
    mutationFn: (marks: { placeId: string; mark: AttendanceMark }[]) => saveAttendance(ids, sessionId, marks),
    async onSuccess() {
      guard.release();
      await invalidate();
      leave();
    },
    onError: (error) => showAlert(words.saveMarks, explain(error), [{ text: words.ok }]),
  });
  const submit = () => {
    const marks = Object.entries(changes).map(([placeId, mark]) => ({ placeId, mark }));
    if (marks.length > 0) save.mutate(marks);
    else leave();
  };
  return (
    <ManagePage
      communityId={ids.communityId}
      title={words.sheet.title}
      subtitle={classTime(startsAt, lang)}
      footer={
        hasBegun ? (
          <ActionBar>
            <Button title={words.saveMarks} loading={save.isPending} onPress={submit} />
          </ActionBar>
        ) : null
      }
    >
      <Stack>
        {isPhone && hasBegun ? <PurposeLine text={words.sheet.how} /> : null}
        <Card kind="list" divided>
          {sheet.rows.map((row, at) => {
            const { placeId, participantName, alias } = row;
            const isChild = participantName !== null;
            const note =
              auto.has(placeId) && !changes[placeId]
                ? words.autoMarked
                : told.has(placeId)
                  ? words.sheet.said(told.get(placeId) ?? null, isChild)
                  : null;
            return (
              <PlaceMarks
                key={placeId}
                name={participantName && nameOf(row)}
                alias={alias}
                at={at}
                mark={changes[placeId] ?? marked.get(placeId)}
                note={note}
                onMark={hasBegun ? (mark) => setChanges((now) => ({ ...now, [placeId]: mark })) : undefined}
              />
            );
          })}
        </Card>
      </Stack>
    </ManagePage>
  );
}

interface PlaceMarksProps {
  /** A child's. */
  name: string | null;
  alias: string;
  at: number;
  mark?: NonNullable<AttendanceMark>;
  note: string | null;
  onMark?: (mark: NonNullable<AttendanceMark>) => void;
}

/** One place: on phones a tap changes its mark, elsewhere each mark has a chip. */
function PlaceMarks({ name: child, alias, at, mark, note, onMark }: PlaceMarksProps) {
  const words = useStrings().batches;
  const isPhone = useWideKind() === 'phone';
  const name = child ?? alias;
  const word = mark ? words[mark] : onMark && words.notMarked;
  if (isPhone)
    return (
      <Row
        wrap
        leading={<KitTile round size={40} art={ART[at % ART.length]} letters={[...name][0]?.toUpperCase()} />}
        title={name}
        meta={[word, note].filter(Boolean).join(' · ')}
        right={mark ? <IoMark {...MARKS[mark]} /> : null}
        accessibilityLabel={[name, word, note].filter(Boolean).join(', ')}
        onPress={onMark && (() => onMark(nextMark(mark)))}
      />
    );
  return (
    <View style={styles.marks}>
      <Row
        wrap
        leading={<PersonPhoto size={32} name={name} />}
        title={child ? `${child} · ${alias}` : alias}
        meta={note}
        style={styles.person}
      />
      {onMark ? (
        <ToolChips
          variant="radio"
          label={name}
          options={CHIPS.map((key) => ({ key, label: words[key] }))}
          isOn={(key) => key === mark}
          onPick={onMark}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Beside the tools the marks go below the name rather than break it.
  marks: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
  },
  person: { flexGrow: 1, flexShrink: 1, flexBasis: 180, paddingVertical: 0, paddingHorizontal: 0 },
});
