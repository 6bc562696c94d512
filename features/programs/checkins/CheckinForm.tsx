import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { ProgramCheckin, ProgramDetail, ProgramProgress } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useTimely } from '@/core/clock/useTimely';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { announce } from '@/device/announce';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldBox } from '@/kit/fields/FieldBox';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { useLetterScale } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import type { ProgramContext } from '../frame/useProgramContext';
import { buyPath } from '../buyPath';
import { elapsedDay } from '../programDays';
import { isOfRun, useMyCheckins } from '../usePrograms';
import { CheckinCard } from './CheckinCard';
import {
  askedFor,
  badMetrics,
  checkinBody,
  checkinWeek,
  isEarly,
  PHOTO_SLOTS,
  type PhotoSlot,
} from './checkinForm';
import { CoachReply } from './MemberCheckin';
import { isScore, metricMeta, metricValue } from './metrics';
import { MoodRow } from './MoodRow';
import { usePhotoSlots } from './usePhotoSlots';

interface CheckinFormProps {
  communityId: string;
  program: ProgramDetail;
  progress: ProgramProgress;
  context: ProgramContext;
}

/** What a member tells the coach about a week. */
export function CheckinForm({ communityId, program, progress, context }: CheckinFormProps) {
  const router = useRouter();
  const client = useQueryClient();
  const back = usePaneBack();
  const strings = useStrings();
  const words = strings.programs;
  const texts = words.checkin;
  const { coachName, coachAvatar, communityName } = context;
  const mine = useMyCheckins(communityId, program.id).data?.checkins ?? [];
  const newest = mine.filter(isOfRun(progress)).toSorted((a, b) => b.week - a.week)[0];
  const last = newest?.metrics;
  const week = checkinWeek(progress);
  const daysSoFar = useTimely((now) => elapsedDay(progress.startedOn, indiaDate(now)));
  const [typed, setTyped] = useState<Record<string, string>>({});
  const asked = askedFor(typed, program.checkinMetrics);
  const [focused, setFocused] = useState<string | null>(null);
  const [mood, setMood] = useState<number>();
  const [note, setNote] = useState('');
  const [wasTried, setTried] = useState(false);
  const [sent, setSent] = useState<ProgramCheckin | null>(null);
  const { photos, busy, pick, toSend } = usePhotoSlots();
  useKeptForm(sent ? undefined : `checkin.${program.id}.${week}`, { typed, mood, note }, (kept) => {
    setTyped(kept.typed);
    setMood(kept.mood);
    setNote(kept.note);
  });
  const guard = useLeaveGuard([typed, mood, note, Object.keys(photos)], {
    disabled: progress.nextCheckin?.submitted,
  });
  const bad = wasTried ? badMetrics(asked) : [];
  const send = useMutation({
    async mutationFn() {
      const body = checkinBody(week, { typed: asked, photos: await toSend(), mood, note });
      const params = { path: { communityId, programId: program.id } };
      return answerOf(
        api.POST('/v1/communities/{communityId}/programs/{programId}/checkins', { params, body }),
      );
    },
    onSuccess(checkin) {
      announce(`${texts.sent}. ${texts.sentBody(coachName)}`);
      guard.release();
      setSent(checkin);
      void invalidatePrograms(client, communityId);
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // It may have arrived all the same: then the page says so.
      void invalidatePrograms(client, communityId);
    },
  });
  const submit = () => {
    setTried(true);
    if (badMetrics(asked).length === 0) send.mutate();
  };
  const top = (
    <SubTop
      title={words.weekN(week)}
      subtitle={words.notStarted.crumb(program.title, communityName)}
      onBack={back}
    />
  );
  const { nextCheckin: due } = progress;
  const opensLater = useTimely((now) => !!due && isEarly(due, indiaDate(now)));
  const isThrough = Boolean(progress.completedAt || progress.stoppedAt) || daysSoFar > program.days;
  const isOver = isThrough && program.checkinWeekday !== null;
  const follows = due && addDays(due.dueOn, 7);
  const shown = due ? mine.find((each) => each.week === week) : newest;
  // Whoever sent this one before they started over may have sent the next one, too.
  const hasNext =
    !isOver && shown === newest && follows && elapsedDay(progress.startedOn, follows) <= program.days;
  // Its answer was paid for with that run.
  const isEarlier = !isOver && due && shown && !isOfRun(progress)(shown);
  const pricePaise = program.sellPricePaise ?? program.pricePaise;
  const again = isEarlier && !program.offSale && pricePaise;
  const toProgram = () => router.push(toHref(`/community/${communityId}/programs/${program.id}`));
  if (sent)
    return (
      <ProgramActionScreen top={top} bar={<Button title={strings.common.done} onPress={back} />}>
        <EmptyState kitIcon="check" tone="success" title={texts.sent} body={texts.sentBody(coachName)} />
        <CheckinCard checkin={mine.find(({ id }) => id === sent.id) ?? sent} mineIn={communityId} />
      </ProgramActionScreen>
    );
  if (due && opensLater)
    return (
      <ProgramActionScreen top={top}>
        <EmptyState
          kitIcon="cal"
          title={words.page.checkinDue(dayMonth(due.dueOn, INDIA))}
          body={texts.noneBody}
          action={program.title}
          onAction={toProgram}
        />
      </ProgramActionScreen>
    );
  if (!due || due.submitted)
    return (
      <ProgramActionScreen top={top}>
        <EmptyState
          kitIcon={due ? 'check' : 'cal'}
          title={isOver ? texts.over : due ? texts.already : texts.none}
          body={
            again ? texts.earlierBody : hasNext ? texts.alreadyBody(dayMonth(follows, INDIA)) : texts.noneBody
          }
          action={again ? words.page.unlock(rupees(again)) : program.title}
          onAction={again ? () => router.push(toHref(buyPath(communityId, program))) : toProgram}
        />
        {shown ? <CheckinCard checkin={shown} mineIn={communityId} /> : null}
        {shown ? <CoachReply checkin={shown} context={context} /> : null}
      </ProgramActionScreen>
    );
  return (
    <ProgramActionScreen
      top={top}
      bar={
        <Button
          send
          title={texts.send}
          loading={send.isPending}
          whyNot={busy && texts.waitPhotos}
          onPress={submit}
        />
      }
    >
      <View style={styles.intro}>
        <PersonPhoto name={coachName} uri={coachAvatar} size={40} />
        <Text style={[typeStyle('body'), styles.grow]}>{texts.intro(coachName)}</Text>
      </View>
      {program.checkinMetrics.length > 0 ? (
        <FormCard title={texts.measures}>
          {program.checkinMetrics.map((key, at) => (
            <MetricRow
              key={key}
              name={key}
              value={typed[key] ?? ''}
              last={last?.[key]}
              isFirst={at === 0}
              isFocused={focused === key}
              isBad={bad.includes(key)}
              onFocus={(on) => setFocused(on ? key : null)}
              onChange={(text) => setTyped((now) => ({ ...now, [key]: text }))}
            />
          ))}
        </FormCard>
      ) : null}
      <SectionLabel text={texts.mood} />
      <MoodRow value={mood} onChange={setMood} />
      <SectionLabel text={texts.photos} sub={texts.photosPrivate} />
      <View style={styles.photos}>
        {PHOTO_SLOTS.map((slot) => (
          <PhotoTile
            key={slot}
            slot={slot}
            uri={photos[slot]?.uri}
            state={photos[slot]?.failed ? 'failed' : photos[slot] && !photos[slot].id ? 'busy' : undefined}
            onPress={() => void pick(slot)}
          />
        ))}
      </View>
      <FormCard>
        <FormRow optional label={texts.note}>
          <RowInput
            multiline
            aria-label={texts.note}
            placeholder={texts.notePlaceholder}
            value={note}
            onChangeText={setNote}
            maxLength={2000}
          />
        </FormRow>
      </FormCard>
    </ProgramActionScreen>
  );
}

interface MetricRowProps {
  name: string;
  value: string;
  /** Last week's. */
  last: number | undefined;
  isFirst: boolean;
  isFocused: boolean;
  isBad: boolean;
  onFocus: (on: boolean) => void;
  onChange: (text: string) => void;
}

function MetricRow(props: MetricRowProps) {
  const { name, value, last, isFirst, isFocused, isBad, onFocus, onChange } = props;
  const { c } = useTheme();
  const strings = useStrings();
  const field = useRef<TextInputInstance>(null);
  const letters = useLetterScale();
  const { label, unit } = metricMeta(name, strings);
  if (isScore(name))
    return (
      <FormRow label={label} hint={strings.nicheB.p25.scoreHint}>
        <ToolChips
          variant="radio"
          label={label}
          options={['1', '2', '3', '4', '5'].map((key) => ({ key, label: key }))}
          isOn={(key) => key === value}
          onPick={(key) => onChange(key === value ? '' : key)}
        />
      </FormRow>
    );
  const placeholder = last === undefined ? '—' : String(last);
  const width = ((value || placeholder).length * 9.5 + 4) * letters;
  return (
    <FormRow
      label={label}
      focus={isFocused}
      error={isBad && strings.programs.checkin.bad}
      hint={
        isFirst && last !== undefined
          ? strings.nicheA.programs.lastWeek(metricValue(name, last, strings))
          : undefined
      }
    >
      {/* The field is as narrow as its text, so that the unit follows: the whole box leads into it. */}
      <Press accessible={false} tabIndex={-1} feel="none" onPress={() => field.current?.focus()}>
        <FieldBox style={styles.measure}>
          <RowInput
            ref={field}
            aria-label={label}
            value={value}
            placeholder={placeholder}
            keyboardType="decimal-pad"
            maxLength={10}
            onFocus={() => onFocus(true)}
            onBlur={() => onFocus(false)}
            onChangeText={(text) => onChange(text.replaceAll(/[^\d.,]/g, ''))}
            style={unit ? { flexGrow: 0, flexBasis: width } : undefined}
          />
          {unit ? <Text style={[typeStyle('field'), { color: c.meta }]}>{unit}</Text> : null}
        </FieldBox>
      </Press>
    </FormRow>
  );
}

interface PhotoTileProps {
  slot: PhotoSlot;
  uri?: string;
  state?: 'busy' | 'failed';
  onPress: () => void;
}

function PhotoTile({ slot, uri, state, onPress }: PhotoTileProps) {
  const { c } = useTheme();
  const words = useStrings().programs;
  const label = words.photoSlots[slot];
  const ink = uri ? '#FFFFFF' : c.ink;
  return (
    <Press
      role="button"
      aria-label={label}
      aria-busy={state === 'busy'}
      onPress={onPress}
      style={[
        styles.tile,
        { backgroundColor: c.sheet },
        state === 'failed' && { borderWidth: 2, borderColor: c.danger },
      ]}
    >
      {uri ? <Img uri={uri} w={160} h={90} fallback={null} style={StyleSheet.absoluteFill} /> : null}
      <View style={[StyleSheet.absoluteFill, styles.over, uri ? styles.shade : null]}>
        <Text style={[typeStyle('row'), { color: ink }]}>{label}</Text>
        {state === 'busy' ? <Text style={[typeStyle('metaSm'), { color: ink }]}>…</Text> : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  measure: { gap: 4 },
  intro: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12 },
  grow: { flex: 1, minWidth: 0 },
  photos: { flexDirection: 'row', gap: 8 },
  tile: { flex: 1, height: 90, borderRadius: radius.md, overflow: 'hidden' },
  over: { alignItems: 'center', justifyContent: 'center' },
  shade: { backgroundColor: 'rgba(13,17,28,0.38)' },
});
