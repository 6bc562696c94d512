import { dripBody, dripReady } from '../drip';
import { heldDrip, type LessonDraft } from '../lesson-editor/lessonDraft';

/** Below a course: the questions of a quiz that does not exist yet. Its rule travels as "after_days:7". */
export function newQuizPath(moduleId: string, { title, isPreview, drip }: LessonDraft) {
  const query = new URLSearchParams({
    module: moduleId,
    title: title.trim(),
    preview: isPreview ? '1' : '0',
    drip: `${drip.choice}:${drip.choice === 'on_date' ? drip.day : drip.days}`,
  });
  return `/quiz/new?${query.toString()}`;
}

/** The rule of such an address; none for one that cannot be read. */
export function dripFromRoute(text = '') {
  const [choice, value = ''] = text.split(':');
  if (choice !== 'immediate' && choice !== 'after_days' && choice !== 'on_date') return undefined;
  const held = heldDrip({ choice, days: value, day: value });
  return dripReady(held) ? dripBody(held) : undefined;
}
