/*
 * Gathers a course's settings outside its lessons: status, text and protection fields, plans,
 * communities and the way to its students. The pieces save differently. Text and protection wait
 * for the save button, plans and communities are written as soon as a pick changes, and status
 * changes through its own hook. CourseSetup owns the writes and passes the save down to
 * SettingsCard, which keeps the typed form.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { courseHref } from '@/features/courses/courseHref';
import { courseCalls } from '@/features/courses/editor/courseCalls';
import { showSavedCourse } from '@/features/courses/editor/useCourseEditor';
import { useCourseStatus } from '@/features/courses/editor/useCourseStatus';
import { useCourseWrite } from '@/features/courses/editor/useCourseWrite';
import { PicksRow, ProtectionRows, TextRows } from '@/features/courses/settings/courseFields';
import {
  type CourseSettingsForm,
  settingsBody,
  settingsFormOf,
} from '@/features/courses/settings/settingsForm';
import { useCommunityChoices } from '@/features/courses/settings/useCommunityChoices';
import { usePlanChoices } from '@/features/courses/settings/usePlanChoices';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import type { ChoiceOption } from '@/kit/choices/ChoiceOption';
import { FormCard } from '@/kit/fields/FormCard';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';

interface CourseProps {
  communityId: string;
  course: Course;
}

/**
 * Both states of the form travel together: opened is what typing began from and typed is what the
 * person wants now. Comparing them tells which fields were touched.
 */
interface SettingsEdit {
  opened: CourseSettingsForm;
  typed: CourseSettingsForm;
}

/**
 * An id that is not among the options gives an empty name instead of failing.
 */
const nameIn = (options: ChoiceOption[], key: string) =>
  options.find((each) => each.key === key)?.label ?? '';

export function CourseSetup({ communityId, course }: CourseProps) {
  const client = useQueryClient();
  const router = useRouter();
  const { authoring, courseEditor, forms } = useStrings();
  const { write } = useCourseWrite(communityId, course.id);
  const plans = usePlanChoices(communityId, course.includedInPlans).options;
  // PicksRow for communities is drawn only when there are at least two to choose from.
  const communities = useCommunityChoices(course.communityId, course.communities);
  const save = useMutation({
    // Reads the course again right before saving and lays the edit on top of that, so the save
    // starts from the current course and not from the one on screen. Only the seven fields picked
    // here are sent; a new setting must be added to both lists.
    mutationFn: async (edit: SettingsEdit) => {
      const calls = courseCalls(communityId, course.id);
      const form = onTopOf(settingsFormOf(await calls.read(), null), edit);
      const { title, description, details, deviceLimit, watermark, allowPdfDownload, languages } =
        settingsBody(form);
      return calls.change({
        title,
        description,
        details,
        deviceLimit,
        watermark,
        allowPdfDownload,
        languages,
      });
    },
    // Puts the course the server sent back into the query cache, so the screen shows what was
    // really saved.
    onSuccess: (saved) => showSavedCourse(client, communityId, saved),
    onError: (error) => reportSaveFailure(error, forms),
  });
  // The first function makes the request; the second works out the course to show, with names
  // looked up from the choices because the ids alone carry none. The list of ids replaces the old
  // one as a whole.
  const setPlans = (ids: string[]) =>
    write(
      (calls) => calls.setPlans(ids),
      (shown) => ({
        ...shown,
        includedInPlans: ids.map((id) => ({ productId: id, name: nameIn(plans, id) })),
      }),
    );
  // Follows the same pattern as setPlans, with the community's id under id instead of productId.
  const setCommunities = (ids: string[]) =>
    write(
      (calls) => calls.setCommunities(ids),
      (shown) => ({ ...shown, communities: ids.map((id) => ({ id, name: nameIn(communities, id) })) }),
    );
  return (
    <>
      <StatusCard communityId={communityId} course={course} />
      <SettingsCard
        key={course.id}
        communityId={communityId}
        course={course}
        saving={save.isPending}
        onSave={save.mutate}
      />
      <FormCard>
        <PicksRow
          label={authoring.plans}
          hint={authoring.plansHint}
          options={plans}
          value={course.includedInPlans.map(({ productId }) => productId)}
          onChange={setPlans}
        />
        {communities.length > 1 ? (
          <PicksRow
            label={authoring.communities}
            options={communities}
            value={course.communities.map(({ id }) => id)}
            onChange={setCommunities}
          />
        ) : null}
      </FormCard>
      <Card kind="list">
        <Row
          chevron
          title={courseEditor.studentsRow}
          meta={courseEditor.students(course.enrolled)}
          onPress={() => router.push(courseHref(communityId, course.id, '/students'))}
        />
      </Card>
    </>
  );
}

/**
 * A published course offers only archiving, an archived one only publishing, and any other status
 * offers both.
 */
function StatusCard({ communityId, course }: CourseProps) {
  const { authoring, common, forms } = useStrings();
  // variables holds the status last asked for, so the publish button does not spin while an
  // archive request is running.
  const { mutate, isPending, variables } = useCourseStatus(communityId, course);
  const { status } = course;
  // Nothing is sent until the destructive button in the alert is pressed; publishing goes ahead
  // without asking.
  const askToArchive = () =>
    showAlert(authoring.archive, undefined, [
      { text: common.cancel, style: 'cancel' },
      { text: authoring.archive, style: 'destructive', onPress: () => mutate('archived') },
    ]);
  return (
    <Card compact style={{ flexDirection: 'row', alignItems: 'center' }}>
      <View style={{ flex: 1 }}>
        <Tag label={authoring.status[status] ?? status} tone={status === 'published' ? 'mint' : 'line'} />
      </View>
      {status === 'published' ? null : (
        <Button
          variant="mini"
          title={forms.publish}
          loading={isPending && variables === 'published'}
          onPress={() => mutate('published')}
        />
      )}
      {status === 'archived' ? null : (
        <Button variant="mini" kitIcon="archive" title={authoring.archive} onPress={askToArchive} />
      )}
    </Card>
  );
}

/** The price is not among its fields: the settings page knows when one has to wait on this phone. */
function SettingsCard(
  props: CourseProps & {
    saving: boolean;
    /**
     * The second argument lets the card react to its own save, on top of what the mutation does
     * for every save.
     */
    onSave: (edit: SettingsEdit, then: { onSuccess: () => void }) => void;
  },
) {
  const { courseForm, forms } = useStrings();
  // Read from the course once, when the card mounts, so a refresh does not overwrite typing. The
  // key on course.id gives another course a fresh card. After a save, opened becomes the form as
  // it was at the press: if a title goes from A to B, is saved, and is typed on to C meanwhile,
  // the next edit runs from B to C.
  const [opened, setOpened] = useState(() => settingsFormOf(props.course, null));
  const [form, setForm] = useState(opened);
  // Merges into the latest form, so two changes in quick succession do not undo each other.
  const set = (change: Partial<CourseSettingsForm>) => setForm((now) => ({ ...now, ...change }));
  return (
    <>
      <FormCard>
        <TextRows communityId={props.communityId} form={form} set={set} />
      </FormCard>
      <ProtectionRows form={form} set={set} />
      <Button
        title={courseForm.save}
        loading={props.saving}
        whyNot={!form.title.trim() && forms.needName}
        onPress={() => props.onSave({ opened, typed: form }, { onSuccess: () => setOpened(form) })}
      />
    </>
  );
}
