import { useEffect, useEffectEvent, useState } from 'react';

import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

import type { PostGroup } from '../posts/usePostGroup';
import { EMPTY_FORM, formOf, writtenSigns } from './horoscopeForm';

const ignore = () => undefined;

/**
 * The form and its group, kept on this phone with every change: twelve texts are too much to lose. Each chat that it is
 * opened from has its own, or the free one would begin with the readings of the paid one.
 */
export function useHoroscopeDraft(communityId: string, { wanted, pick }: PostGroup, openedIn?: string) {
  const key = OWN_WORDS.horoscopeDraft + (openedIn ?? communityId);
  const [form, setForm] = useState(EMPTY_FORM);
  const [state, setState] = useState<'reading' | 'fresh' | 'restored'>('reading');

  const bringBack = useEffectEvent((stored: unknown) => {
    const draft = formOf(stored);
    const isWritten = writtenSigns(draft.text).length > 0;
    const groupId = textOf(fieldsOf(stored).groupId);
    if (stored) setForm(draft);
    // What was written for a paid group never comes back addressed to everybody.
    if (isWritten && groupId) pick(groupId);
    setState(isWritten ? 'restored' : 'fresh');
  });

  useEffect(() => {
    void ownWords
      .get(key)
      .then((stored) => (stored ? (JSON.parse(stored) as unknown) : null))
      .catch(() => null)
      .then(bringBack);
  }, [key]);

  useEffect(() => {
    if (state !== 'reading' && form !== EMPTY_FORM)
      ownWords.set(key, JSON.stringify({ ...form, groupId: wanted })).catch(ignore);
  }, [key, form, state, wanted]);

  const clear = () => {
    setForm(EMPTY_FORM);
    setState('fresh');
    ownWords.remove(key).catch(ignore);
  };
  return { form, setForm, restored: state === 'restored', clear };
}
