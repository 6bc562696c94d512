/*
 * Reads a payload into the fields of an activity and shortens a title for display. The payload is
 * accepted or refused as a whole, but gaps inside it are tolerated: a material without a name or a
 * step without text is dropped, along with its note.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import type { ActivityPayload } from '@/contract/structuredPosts';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';

export function activityFields(payload: GroupMessage['payload']): Omit<ActivityPayload, 'type'> | null {
  const title = textOf(payload?.title);
  // An empty list of steps still passes; null sends the caller to the body instead.
  if (payload?.type !== 'activity' || !title || !Array.isArray(payload.steps)) return null;
  return {
    title,
    ageBand: textOf(payload.ageBand) ?? null,
    minutes: numberOf(payload.minutes) ?? null,
    builds: textOf(payload.builds) ?? null,
    materials: listOf(payload.materials)
      .map(fieldsOf)
      .map(({ name, note }) => ({ name: textOf(name) ?? '', note: textOf(note) }))
      .filter(({ name }) => name),
    steps: listOf(payload.steps)
      .map(fieldsOf)
      .map(({ text, note }) => ({ text: textOf(text) ?? '', note: textOf(note) }))
      .filter(({ text }) => text),
    safety: textOf(payload.safety) ?? null,
  };
}

/** "Today: the paper boat" is called "Paper boat". */
export function activityName(text: string) {
  // The order matters: "the" stands at the start only after "Today:" is gone.
  const name = text
    .replace(/^today\s*[:·-]\s*/i, '')
    .replace(/^the\s+(?=\S)/i, '')
    .trim();
  // A text such as "Today:" would end up empty, so it is returned as it was.
  return name ? name.charAt(0).toUpperCase() + name.slice(1) : text.trim();
}
