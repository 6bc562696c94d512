import { useQueryClient } from '@tanstack/react-query';

import type { SocialAccount } from '@/contract/creator';
import type { SocialRuleFields, SocialRuleInfo } from '@/contract/social';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { appendItem, editAnswer, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { socialRulesKey } from '@/core/queries/social';
import { changedFields } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';

const RULES = '/v1/communities/{communityId}/social/rules';

/** A rule that the platform has not named yet. */
const NEW = 'new-rule';

export interface RuleSave {
  /** The rule that filled the form; none for a new one. */
  opened?: SocialRuleInfo;
  accountId: string;
  fields: SocialRuleFields;
  enabled: boolean;
}

const fieldsOf = ({ groupIds, format, pick, hashtag }: SocialRuleFields) => ({
  groupIds,
  format,
  pick,
  hashtag,
});

/** Saves a rule; the list shows it at once. */
export function useSaveRule(communityId: string, connected: readonly SocialAccount[]) {
  const queries = useQueryClient();
  const key = socialRulesKey(communityId);
  return useOptimisticMutation<SocialRuleInfo, RuleSave>({
    keys: [key],
    apply(client, { opened, accountId, fields, enabled }) {
      if (opened) return patchItem<SocialRuleInfo>(client, key, opened.id, { ...fields, enabled });
      const account = connected.find(({ id }) => id === accountId);
      if (!account) return;
      const { id, handle, provider } = account;
      const row = { id: NEW, communityId, account: { id, handle, provider }, ...fields };
      appendItem<SocialRuleInfo>(client, key, { ...row, enabled: true, waiting: 0 }, { at: 'end' });
    },
    mutationFn({ opened, accountId, fields, enabled }) {
      if (opened)
        return answerOf(
          api.PATCH(`${RULES}/{ruleId}`, {
            params: { path: { communityId, ruleId: opened.id } },
            body: changedFields({
              opened: { ...fieldsOf(opened), enabled: opened.enabled },
              typed: { ...fields, enabled },
            }),
          }),
        );
      const before = new Set(queries.getQueryData(key)?.map(({ id }) => id));
      const params = { path: { communityId } };
      return orFind(
        () => answerOf(api.POST(RULES, { params, body: { socialAccountId: accountId, ...fields } })),
        async () =>
          (await answerOf(api.GET(RULES, { params }))).rules.find(
            (rule) =>
              !before.has(rule.id) && rule.account.id === accountId && sameValue(fieldsOf(rule), fields),
          ),
      );
    },
    reconcile: (client, saved, { opened }) =>
      editAnswer(client, key, (rules) =>
        rules.map((rule) => (rule.id === (opened?.id ?? NEW) ? saved : rule)),
      ),
    invalidate: [key],
  });
}
