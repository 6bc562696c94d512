/*
 * Lets the team tick the communities in which a course appears. The ticks start from the course's
 * current communities and live in local state until saved, when the whole list is sent in one
 * call. The saved course then goes into the cache, and the page closes. After a failure the page
 * stays open with the ticks as they were.
 */
import { toggled } from '@/core/format/toggled';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { TickRow } from '@/kit/rows/TickRow';

import { courseCalls } from '../editor/courseCalls';
import { EditorPage } from '../editor/EditorPage';
import { type CourseEditorProps, showSavedCourse } from '../editor/useCourseEditor';
import { useCommunityChoices } from './useCommunityChoices';

export const CourseShowInPhone = (props: CourseEditorProps) => (
  <EditorPage {...props} fresh title={useStrings().authoring.communities}>
    {(course) => <ShowIn {...props} course={course} />}
  </EditorPage>
);

function ShowIn({ communityId, course, onBack }: CourseEditorProps & { course: Course }) {
  const client = useQueryClient();
  const { authoring, courseForm: words, forms } = useStrings();
  // The course's own communities are passed along with the one that runs it, and each option's key
  // is compared with community ids below.
  const options = useCommunityChoices(course.communityId, course.communities);
  // Read only when the form first appears. If the course is fetched again while the form is open,
  // the ticks are not reset.
  const [chosen, setChosen] = useState(course.communities.map(({ id }) => id));
  const guard = useLeaveGuard(chosen);
  const save = useMutation({
    // Sends every ticked id, not just the changes: with A and B ticked at first, unticking A and
    // ticking C sends B and C.
    mutationFn: () => courseCalls(course.communityId, course.id).setCommunities(chosen),
    onSuccess: (saved) => {
      showSavedCourse(client, communityId, saved);
      showToast(words.saved, { icon: 'check' });
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  const leave = () => {
    // The ticks still count as a change after the save, so the guard is released first.
    guard.release();
    onBack();
  };
  // An empty list cannot be saved: the button then gives the reason. With one tick or more the
  // expression is false and the button works.
  const bar = (
    <ActionBar>
      <Button
        title={words.save}
        loading={save.isPending}
        whyNot={chosen.length === 0 && words.needCommunity}
        onPress={() => save.mutate(undefined, { onSuccess: leave })}
      />
    </ActionBar>
  );
  return (
    <ManagePage
      title={authoring.communities}
      subtitle={course.title}
      purpose={words.showInPurpose}
      onBack={onBack}
      footer={bar}
    >
      <FormCard style={{ gap: 8 }}>
        {options.map(({ key, label }) => (
          <TickRow
            key={key}
            label={label}
            meta={key === course.communityId ? words.runsIt : null}
            value={chosen.includes(key)}
            onChange={() => setChosen(toggled(chosen, key))}
          />
        ))}
      </FormCard>
    </ManagePage>
  );
}
