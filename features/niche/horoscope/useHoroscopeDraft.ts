import { useEffect, useState } from 'react';

import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

import { EMPTY_FORM, formOf, writtenSigns } from './horoscopeForm';

const ignore = () => undefined;

/** The form, kept on this phone with every change: twelve texts are too much to lose. */
export function useHoroscopeDraft(communityId: string) {
  const key = OWN_WORDS.horoscopeDraft + communityId;
  const [form, setForm] = useState(EMPTY_FORM);
  const [state, setState] = useState<'reading' | 'fresh' | 'restored'>('reading');

  useEffect(() => {
    void ownWords
      .get(key)
      .then((stored) => (stored ? formOf(JSON.parse(stored)) : null))
      .catch(() => null)
      .then((draft) => {
        if (draft) setForm(draft);
        setState(draft && writtenSigns(draft.text).length ? 'restored' : 'fresh');
      });
  }, [key]);

  useEffect(() => {
    if (state !== 'reading' && form !== EMPTY_FORM) ownWords.set(key, JSON.stringify(form)).catch(ignore);
  }, [key, form, state]);

  const clear = () => {
    setForm(EMPTY_FORM);
    setState('fresh');
    ownWords.remove(key).catch(ignore);
  };
  return { form, setForm, restored: state === 'restored', clear };
}
