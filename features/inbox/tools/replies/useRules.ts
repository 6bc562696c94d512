import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { AutoReplyRule } from '@/contract/autoReplies';
import { autoRepliesQuery } from '@/core/queries/autoReplies';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { animateLayout } from '@/kit/motion/animateLayout';

import { blankRule, isComplete, saveRules } from './rules';

/** A community's rules, edited in the cache. Each save sends the whole list, so there is one change at a time. */
export function useRules(communityId: string) {
  const client = useQueryClient();
  const read = autoRepliesQuery(communityId);
  const { queryKey } = read;
  const [selected, select] = useState<number | null>(null);
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useMutation({
    mutationFn: (edit: Record<'shown' | 'list', AutoReplyRule[]>) =>
      saveRules(communityId, edit, othersFirst),
    networkMode: 'always',
    onSuccess: (stored) => client.setQueryData(queryKey, stored),
  });
  // A read would drop the rule that is being written.
  const query = useQuery({
    ...read,
    refetchOnMount: 'always',
    enabled: selected === null && !save.isPending,
  });
  const rules = query.data ?? [];
  const busy = save.isPending || (query.isFetching && !query.isFetchedAfterMount);
  const stopReading = () => void client.cancelQueries({ queryKey });

  function open(index: number) {
    if (busy) return;
    stopReading();
    save.reset();
    select(index);
  }

  function close() {
    client.setQueryData(queryKey, (list) => list?.filter(isComplete));
    select(null);
  }

  return {
    query,
    rules,
    selected,
    busy,
    /** Of the editor's last save. */
    error: save.error,
    open,
    close,
    add(kind: AutoReplyRule['kind']) {
      if (busy) return;
      open(rules.length);
      animateLayout();
      client.setQueryData(queryKey, [...rules, blankRule(kind)]);
    },
    /** Saves what the editor holds; null deletes its rule. */
    finish: (edited: AutoReplyRule | null) =>
      save.mutate(
        { shown: rules, list: rules.flatMap((rule, at) => (at === selected ? (edited ?? []) : rule)) },
        { onSuccess: close },
      ),
    toggle(index: number, enabled: boolean) {
      if (busy) return;
      stopReading();
      const list = rules.map((rule, at) => (at === index ? { ...rule, enabled } : rule));
      client.setQueryData(queryKey, list);
      save.mutateAsync({ shown: rules, list }).catch((error: Error) => {
        client.setQueryData(queryKey, rules);
        // The change may have arrived all the same.
        void client.invalidateQueries({ queryKey });
        showToast(error, { tone: 'failed' });
      });
    },
  };
}
