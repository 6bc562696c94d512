/*
 * Turns a post into one shape for showing an activity, whichever way it was written. Usable
 * payload fields win outright; otherwise the first line of the body gives the title, numbered
 * lines the steps and the other lines the intro. The two sources are never mixed, and both fall
 * back on the same general safety words.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import type { Strings } from '@/strings/Strings';

import { linesOf } from '../posts/linesOf';
import { activityFields, activityName } from './activityFields';

const NUMBERED = /^\d+[.)]\s+/;

/** "2. Fold the paper. Press hard": its first sentence is the step, the rest a tip. */
function stepOf(line: string): { title: string; meta?: string } {
  const text = line.replace(NUMBERED, '').trim();
  // The mark must be followed by a space: "Fold the paper. Press hard" is cut at 14 and the tip
  // starts at 16, while "Float it!" has no cut and keeps its mark.
  const mark = text.search(/[.!?]\s/);
  if (mark < 0) return { title: text.replace(/\.$/, '') };
  return { title: text.slice(0, mark), meta: text.slice(mark + 2).trim() };
}

/** What an activity says, from its payload or else from its plain text. */
export function activityContent(post: Pick<GroupMessage, 'body' | 'payload'>, words: Strings['nicheB']) {
  const fields = activityFields(post.payload);
  if (fields) {
    // Zero minutes count as no time, and flatMap drops each tag that is null.
    const { ageBand, minutes, builds } = fields;
    return {
      title: activityName(fields.title),
      intro: [],
      tags: [ageBand, minutes ? words.p25.minutesTag(minutes) : null, builds].flatMap((tag) => tag ?? []),
      materials: fields.materials,
      steps: fields.steps.map(({ text, note }) => ({ title: text, meta: note })),
      safety: fields.safety ?? words.activity.safety,
    };
  }
  const [first, ...rest] = linesOf(post.body ?? '');
  return {
    title: first ? activityName(first) : words.activity.title,
    intro: rest.filter((line) => !NUMBERED.test(line)),
    tags: [],
    materials: [],
    steps: rest.filter((line) => NUMBERED.test(line)).map(stepOf),
    safety: words.activity.safety,
  };
}

export type ActivityContent = ReturnType<typeof activityContent>;
