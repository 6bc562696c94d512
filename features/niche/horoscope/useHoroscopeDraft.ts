import { useEffect, useEffectEvent, useState } from 'react';

import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

import type { PostGroup } from '../posts/usePostGroup';
import { EMPTY_FORM, formOf, writtenSigns } from './horoscopeForm';

const ignore = () => undefined;

/** The first that fits, and under which name it is kept. */
async function draftFor(start: string, openedIn: string | undefined) {
  for (const key of await ownWords.keys(start)) {
    const stored = JSON.parse((await ownWords.get(key)) ?? 'null') as unknown;
    const groupId = textOf(fieldsOf(stored).groupId);
    if (!openedIn || !groupId || groupId === openedIn) return { key, stored, groupId };
  }
  return null;
}

/**
 * The form and its group, kept on this phone with every change: twelve texts are too much to lose. They are back wherever
 * it is opened next, but for the chats of other groups: the free one would begin with the readings of the paid one.
 */
export function useHoroscopeDraft(
  communityId: string,
  { wanted, group, pick }: PostGroup,
  openedIn?: string,
) {
  const start = OWN_WORDS.horoscopeDraft + communityId;
  const groupId = wanted ?? group?.id;
  const [form, setForm] = useState(EMPTY_FORM);
  const [restored, setRestored] = useState(false);
  const [key, setKey] = useState<string | null>(null);

  const bringBack = useEffectEvent((kept: Awaited<ReturnType<typeof draftFor>>) => {
    setKey(kept?.key ?? `${start}.${Date.now()}`);
    if (!kept) return;
    const draft = formOf(kept.stored);
    setForm(draft);
    setRestored(writtenSigns(draft.text).length > 0);
    // What was written for a paid group never comes back addressed to everybody.
    if (kept.groupId) pick(kept.groupId);
  });

  useEffect(() => {
    void draftFor(start, openedIn)
      .catch(() => null)
      .then(bringBack);
  }, [start, openedIn]);

  const isWritten = writtenSigns(form.text).length > 0;
  useEffect(() => {
    if (!key) return;
    const storing = isWritten
      ? ownWords.set(key, JSON.stringify({ ...form, groupId }))
      : ownWords.remove(key);
    storing.catch(ignore);
  }, [key, form, isWritten, groupId]);

  const clear = () => {
    setForm(EMPTY_FORM);
    setRestored(false);
    if (key) ownWords.remove(key).catch(ignore);
  };
  return { form, setForm, restored, clear };
}
