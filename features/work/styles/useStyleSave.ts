/*
 * Saves the style form by one of two paths. An existing style is read afresh and only the
 * differences are patched; a new one goes through `createOnce`, which is given the means to create
 * it, recognise it and change it. If the server refuses because the creator is unverified, the
 * same save is run again with the style inactive.
 */
import { useState } from 'react';

import type { NewWorkStyle, WorkStyle } from '@/contract/work';
import { useStrings } from '@/core/locale/useStrings';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import { changeStyle, createStyle, readStyles } from './styleCalls';
import { changeOf } from './styleFields';

interface StyleSaveProps {
  communityId: string;
  existing: WorkStyle | null;
  /** What the form holds now, and what it was opened with. */
  body: NewWorkStyle;
  opened: NewWorkStyle;
  onSaved: (style: WorkStyle) => void;
}

/**
 * A null description becomes an empty string, so the two compare as equal.
 */
const textsOf = ({ name, description }: NewWorkStyle) => ({ name, description: description ?? '' });

/** Saves a style, new or not. Other fields may be laid over those of the form. */
export function useStyleSave({ communityId, existing, body, opened, onSaved }: StyleSaveProps) {
  const { forms } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  // Made once per mounted form, so that a second try meets the same instance as the first.
  const [once] = useState(() => createOnce(() => readStyles(communityId)));

  const [othersFirst] = useState(() => createOthersFirst());

  async function save(override: Partial<NewWorkStyle> = {}) {
    const typed = { ...body, ...override };
    if (existing) {
      // The changes must be measured against what is stored now. If the style is not in the list,
      // the copy the form was given stands in.
      const now = (await readStyles(communityId)).find(({ id }) => id === existing.id);
      if (now) othersFirst(textsOf(now), { opened: textsOf(opened), typed: textsOf(typed) });
      return changeStyle(communityId, existing.id, changeOf(now ?? existing, { opened, typed }));
    }
    return once({
      create: () => createStyle(communityId, typed),
      isIt: (style) => says(style, typed),
      change: ({ id }) => changeStyle(communityId, id, typed),
    });
  }

  return useMutation({
    // Who may not sell yet keeps the style, unseen by members.
    async mutationFn(override: Partial<NewWorkStyle>) {
      try {
        return await save(override);
      } catch (error) {
        // Any other error goes on to onError, as does a failure of the second save below.
        if (!isUnverifiedError(error)) throw error;
        const kept = await save({ ...override, active: false });
        // Reached only once the inactive style has been stored, which is what `saved` tells.
        askToVerify({ saved: true });
        return kept;
      }
    },
    onSuccess: onSaved,
    onError: (error) => reportSaveFailure(error, forms),
  });
}
