import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { PhrasesCard } from '@/features/moderation/rules/PhrasesCard';
import { ruleSetQuery, withChange } from '@/features/moderation/rules/ruleSet';
import { useRules } from '@/features/moderation/rules/useRules';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { ListState } from '@/kit/states/ListState';

const DOES = ['hold', 'warn'] as const;

/** The words that the community watches for. */
export function PhrasesLane({ communityId }: { communityId: string }) {
  const client = useQueryClient();
  const words = useStrings().modq;
  const { query, rules, save } = useRules(communityId);
  const [action, setAction] = useState<(typeof DOES)[number]>('hold');
  const add = useMutation({
    mutationFn: (phrase: string) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/moderation/phrases', {
          params: { path: { communityId } },
          body: { phrase, action, groupId: null },
        }),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => client.invalidateQueries({ queryKey: ruleSetQuery(communityId).queryKey }),
  });
  if (!rules) return <ListState query={{ data: undefined, error: query.error, refetch: query.refetch }} />;
  return (
    <View>
      <PhrasesCard
        rules={rules.filter(({ kind, groupId }) => kind === 'custom_phrase' && groupId === null)}
        onAdd={(phrase) => add.mutateAsync(phrase)}
        onChange={(rule, phrases) =>
          save.mutate({
            shown: rules,
            rules: withChange(rules, rule, { config: { ...rule.config, phrases } }),
          })
        }
      />
      <SectionLabel text={words.newPhraseDoes} />
      <Segmented
        kind="value"
        label={words.newPhraseDoes}
        options={DOES.map((key) => ({ key, label: words.actions[key].label }))}
        value={action}
        onChange={setAction}
      />
    </View>
  );
}
