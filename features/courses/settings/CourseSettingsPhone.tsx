/*
 * Lets the team edit a course's settings on one long form and save them together. The course is
 * loaded first, then the price that may wait on this device, and only then is the form's starting
 * state fixed. From there three versions matter: the form as opened, as typed, and the record as
 * read again at save time. The save combines them so that only the team member's own edits are
 * laid over what colleagues have done meanwhile.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Course } from '@/contract/courses';
import { typedPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { fetchCourse } from '@/core/queries/courses';
import { onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { IncludedGroupsCard } from '@/features/selling/IncludedGroupsCard';
import { useHoldsPrice } from '@/features/selling/sellGate';
import { WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';

import { EditorPage } from '../editor/EditorPage';
import { NumberRow } from '../editor/NumberRow';
import { type CourseEditorProps, refreshCourse, showSavedCourse } from '../editor/useCourseEditor';
import { useHeldPrice } from '../editor/useHeldPrice';
import { PicksRow, PriceRow, ProtectionRows, SpanRows, TextRows } from './courseFields';
import { PaceCard } from './PaceCard';
import { saveSettings } from './saveSettings';
import { type CourseSettingsForm, outcomesProblem, settingsFormOf, settingsProblem } from './settingsForm';
import { usePlanChoices } from './usePlanChoices';

type Loaded = CourseEditorProps & { course: Course };

/**
 * The state the form began with. It stays fixed while the form is open, because the save works out
 * what was edited by comparing with it.
 */
interface Start {
  opened: CourseSettingsForm;
  /**
   * Null when no price waits on this device.
   */
  heldPaise: number | null;
}

export const CourseSettingsPhone = (props: CourseEditorProps) => (
  <EditorPage {...props} fresh title={useStrings().courseForm.settingsTitle}>
    {(course) => <WithHeldPrice {...props} course={course} />}
  </EditorPage>
);

function WithHeldPrice(props: Loaded) {
  const { settingsTitle } = useStrings().courseForm;
  const { data, error, isFetching, refetch } = useHeldPrice(props.course);
  const [start, setStart] = useState<Start | null>(null);
  // Once there is a start, later reads or errors of the held price no longer matter, so a
  // background refetch cannot replace a form that is being typed in.
  if (start) return <Settings {...props} start={start} />;
  // Null is a valid answer, meaning no held price; only undefined means not read yet. Waiting for
  // the fetch to end keeps a cached, older price out of the form. Setting state while rendering
  // makes React render again at once, and the check above stops it from repeating.
  if (data !== undefined && !isFetching && !error)
    setStart({ opened: settingsFormOf(props.course, data), heldPaise: data });
  return (
    <ManagePageLoading
      title={settingsTitle}
      communityId={props.communityId}
      error={error}
      onRetry={refetch}
    />
  );
}

/**
 * The fields that are kept as a draft and checked against colleagues' edits. A text field added to
 * the form gets neither unless it is listed here.
 */
const textsOf = ({ title, description, details, outcomes, endNote }: CourseSettingsForm) => ({
  title,
  description,
  details,
  outcomes,
  endNote,
});

function Settings({ communityId, course, start, onBack }: Loaded & { start: Start }) {
  const client = useQueryClient();
  const strings = useStrings();
  const { authoring, courseForm: words, forms } = strings;
  const { opened, heldPaise } = start;
  const [form, setForm] = useState(opened);
  // Created once by the initializer, so every save attempt on this screen goes through the same
  // function and whatever it remembers between attempts.
  const [othersFirst] = useState(() => createOthersFirst());
  const set = (change: Partial<CourseSettingsForm>) => setForm((now) => ({ ...now, ...change }));
  // The texts that the typed words were written over. They equal the opened ones until a draft is
  // restored, and may be older after that.
  const [over, setOver] = useState(() => textsOf(opened));
  // The price and the days open as they stand: a colleague may have changed them since.
  useKeptForm(`course-texts.${course.id}`, { typed: textsOf(form), over }, (kept) => {
    // Say a draft turned the title "A" into "C" while the record became "B". The form then shows
    // "C" with "A" as its base, although the opened title is "B". Keeping "A" lets the save notice
    // that "B" was never seen by whoever typed "C".
    set(onTopOf(textsOf(opened), { opened: kept.over, typed: kept.typed }));
    setOver(kept.over);
  });
  const guard = useLeaveGuard(form);
  const plans = usePlanChoices(communityId, course.includedInPlans).options;
  // Beside a price that the platform has already, a held one would never be published.
  const holdsPrice = useHoldsPrice(course.communityId, course.status) && !course.price;
  const save = useMutation({
    mutationFn: async () => {
      // Read again at the moment of saving, since the course on the screen may be minutes old.
      const now = await fetchCourse(course.id);
      // The held price is passed in here as it was on opening. Without it an untouched price would
      // seem to differ between the opened form and the record, which knows nothing of a held
      // price.
      const stands = settingsFormOf(now, heldPaise);
      // Its result is not used: it can stop the save only by throwing, and for that it has to run
      // before the first write. It compares with the base of the typed texts, not with the opened
      // form.
      othersFirst(textsOf(stands), { opened: over, typed: textsOf(form) });
      return saveSettings(communityId, now, onTopOf(stands, { opened, typed: form }), holdsPrice);
    },
    onSuccess: (saved) => {
      showSavedCourse(client, communityId, saved.course);
      // When the price was held back instead of sent, the toast says so in a second line.
      showToast(words.saved, { icon: 'check', sub: saved.held ? forms.verifySheet.keptForDraft : undefined });
    },
    onError: (error) => {
      reportSaveFailure(error, forms);
      // The save makes several calls in a row, so a failure can come after some of them were
      // written. The course is read again to show what really stands.
      void refreshCourse(client, communityId, course.id);
    },
  });
  // The form still differs from its opened state after a save, so the guard has to be released
  // before going back.
  const leave = () => {
    guard.release();
    onBack();
  };
  // The first problem found in the form becomes the button's reason not to save; null lets it
  // through.
  const bar = (
    <ActionBar>
      <Button
        title={words.save}
        loading={save.isPending}
        whyNot={settingsProblem(form, strings)}
        onPress={() => save.mutate(undefined, { onSuccess: leave })}
      />
    </ActionBar>
  );
  // Switching to free hides the price and plan rows but leaves their values in the form, so
  // switching back restores them. The groups card needs a typed price above zero, and the plan row
  // needs at least one plan to offer. The pass mark is likewise hidden, not cleared, while the
  // certificate is off.
  return (
    <ManagePage title={words.settingsTitle} subtitle={course.title} onBack={onBack} footer={bar}>
      <Stack>
        <FormCard>
          <TextRows communityId={communityId} form={form} set={set} />
          <FormRow
            optional
            label={words.outcomes}
            hint={words.outcomesHint}
            error={outcomesProblem(form, strings)}
          >
            <FieldInput multiline grow value={form.outcomes} onChangeText={(outcomes) => set({ outcomes })} />
          </FormRow>
        </FormCard>
        <WriteWithAiNote />
        <FormCard title={words.access}>
          <SwitchRow
            title={words.free}
            meta={words.freeLine}
            on={form.free}
            onChange={(free) => set({ free })}
          />
          {form.free ? null : (
            <PriceRow
              communityId={course.communityId}
              value={form.price}
              onChange={(price) => set({ price })}
              isHeld={holdsPrice}
            />
          )}
          {form.free || plans.length === 0 ? null : (
            <PicksRow
              label={authoring.plans}
              hint={[authoring.plansHint, opened.plans.length > 0 && authoring.planTakenOut]
                .filter(Boolean)
                .join(' ')}
              options={plans}
              value={form.plans}
              onChange={(picked) => set({ plans: picked })}
            />
          )}
          <SpanRows form={form} set={set} students={course.enrolled} />
        </FormCard>
        <PaceCard form={form} set={set} savedDrip={course.drip} />
        <FormCard title={words.ending}>
          <SwitchRow
            title={words.certificate}
            meta={words.certificateLine}
            on={form.certificate}
            onChange={(certificate) => set({ certificate })}
          />
          {form.certificate ? (
            <NumberRow
              label={words.passMark}
              placeholder="70"
              value={form.passMark}
              onChange={(passMark) => set({ passMark })}
            />
          ) : null}
          <FormRow optional label={words.endNote}>
            <FieldInput
              multiline
              grow
              maxLength={1000}
              value={form.endNote}
              onChangeText={(endNote) => set({ endNote })}
            />
          </FormRow>
        </FormCard>
        <ProtectionRows form={form} set={set} />
        {!form.free && typedPaise(form.price) ? (
          <IncludedGroupsCard communityId={course.communityId} productId={course.productId} />
        ) : null}
        <WhatsOnSwitch communityId={course.communityId} kind="course" id={course.id} />
      </Stack>
    </ManagePage>
  );
}
