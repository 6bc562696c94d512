/*
 * Lists the modules of a course in one of three forms: an empty state, a reorder list, or steps
 * with an add button. The empty state is tested first, so it wins even while reordering is on.
 * Moves go through useCourseWrite and additions through SectionSheet; the order shown is the one
 * in the course prop, with no copy kept here.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';

import { courseHref } from '../courseHref';
import { moduleSteps } from './editorLines';
import { Reorder } from './Reorder';
import { SectionSheet } from './SectionSheet';
import { useCourseWrite } from './useCourseWrite';

/** A course's modules as steps: each leads to its own page. */
export function CourseModules({ communityId, course }: { communityId: string; course: Course }) {
  const router = useRouter();
  const strings = useStrings();
  const { authoring, common, courseEditor: words } = strings;
  const { id, modules } = course;
  // move takes a module, a lesson and a direction. Null in the lesson's place, as below, moves the
  // module itself.
  const { move } = useCourseWrite(communityId, id);
  const [reorders, setReorders] = useState(false);
  // The sheet is mounted only while this is true, so each opening starts with blank fields. It
  // gets no module, which makes it add one.
  const [adds, setAdds] = useState(false);
  // Steps are matched to modules by place, so moduleSteps has to keep their number and order: the
  // step at place 1 opens modules[1].
  const steps = moduleSteps(modules, strings).map((step, place) => ({
    ...step,
    onPress: () => router.push(courseHref(communityId, id, `/module/${modules[place]?.id}`)),
  }));
  return (
    <>
      <SectionLabel
        text={words.modules}
        action={reorders ? common.done : modules.length > 1 ? words.reorder : undefined}
        onAction={() => setReorders(!reorders)}
      />
      {modules.length === 0 ? (
        <EmptyState
          kitIcon="list"
          title={words.noModules}
          body={words.noModulesBody}
          action={authoring.addModule}
          onAction={() => setAdds(true)}
        />
      ) : reorders ? (
        <Reorder items={modules} onMove={(moduleId, delta) => move(moduleId, null, delta)} />
      ) : (
        <Card style={{ gap: 16 }}>
          <StepLine flushEnd steps={steps} />
          <Button
            variant="secondary"
            kitIcon="plus"
            title={authoring.addModule}
            onPress={() => setAdds(true)}
          />
        </Card>
      )}
      {adds ? (
        <SectionSheet communityId={communityId} course={course} onClose={() => setAdds(false)} />
      ) : null}
    </>
  );
}
