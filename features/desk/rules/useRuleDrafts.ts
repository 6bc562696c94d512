/*
 * Keeps the edits to the community-wide rules from the first change until they are saved. While
 * `typing` is null the drafts follow the query; after a change they are the typed copy, with the
 * drafts as they stood before it kept as `opened`. Saving fetches the rules afresh, lets
 * `draftsOnTopOf` merge both copies with them and sends the result.
 */
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useOpened } from '@/core/writes/useOpened';
import { fetchRules, ruleSetQuery, withRules } from '@/features/moderation/rules/ruleSet';

import { draftsOf, draftsOnTopOf, type RuleDraft, rulesFrom } from './ruleDrafts';

interface Typing {
  /** As the rules stood when the first of them was changed. */
  opened: RuleDraft[];
  /**
   * All the drafts, the untouched ones included. A new array is made on each change, and
   * `onSuccess` compares it by identity to see whether anything was typed during the save.
   */
  typed: RuleDraft[];
}

/** The rules that hold everywhere, as they are edited here. What colleagues save meanwhile never touches them. */
export function useRuleDrafts(communityId: string, enabled: boolean) {
  const { queryKey } = ruleSetQuery(communityId);
  const query = useOpened({ ...ruleSetQuery(communityId), enabled });
  const explain = useErrorText();
  const [typing, setTyping] = useState<Typing | null>(null);
  const [saved, setSaved] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const now = query.data ? draftsOf(query.data.rules) : null;
  const drafts = typing?.typed ?? now;

  const save = useOptimisticMutation({
    async mutationFn({ opened, typed }: Typing) {
      const { rules } = await fetchRules(communityId);
      return answerOf(
        api.PUT('/v1/communities/{communityId}/moderation/rules', {
          params: { path: { communityId } },
          body: { rules: draftsOnTopOf(rules, opened, typed) },
        }),
      );
    },
    keys: [queryKey],
    // Sets `saved` and fills the cache without an answer from the server, which is why `onError`
    // has to take `saved` back.
    apply(client, { typed }) {
      setError(null);
      setSaved(true);
      editAnswer(client, queryKey, (before) => withRules(before, rulesFrom(typed)));
    },
    reconcile: (client, result) => client.setQueryData(queryKey, result),
    // Whatever was typed while it was saved stays to be saved.
    onSuccess: (_, { typed }) => setTyping((last) => (last?.typed === typed ? null : last)),
    // `typing` is left alone, so the edits stay on screen and can be saved again.
    onError(failure) {
      setSaved(false);
      setError(explain(failure));
    },
  });
  return {
    query,
    drafts,
    saved,
    error,
    isChanged: typing !== null,
    isSaving: save.isPending,
    change(kind: string, change: Partial<RuleDraft>) {
      if (!drafts) return;
      setSaved(false);
      const typed = drafts.map((draft) => (draft.kind === kind ? { ...draft, ...change } : draft));
      // Only the first change sets `opened`. If later ones replaced it, the merge would take
      // earlier edits for the starting point and no longer see them as changes.
      setTyping({ opened: typing?.opened ?? drafts, typed });
    },
    save: () => typing && save.mutate(typing),
  };
}
