import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { socialAccountsQuery } from '@/core/queries/me';
import { socialRulesQuery } from '@/core/queries/social';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { usePaneBack } from '@/shell/usePaneBack';

import { RuleForm } from './RuleForm';

interface SocialRuleViewProps {
  id: string;
  /** None for a new rule. */
  ruleId?: string;
}

/** Makes a rule for what goes out, or changes one. */
export function SocialRuleView({ id, ruleId }: SocialRuleViewProps) {
  const { socialPosts: words, final1121Manage } = useStrings();
  const onDone = usePaneBack();
  const accounts = useQuery(socialAccountsQuery());
  const groups = useQuery(groupsQuery(id));
  const rules = useOpened({ ...socialRulesQuery(id), enabled: !!ruleId });
  const rule = rules.data?.find((each) => each.id === ruleId);
  const connected = accounts.data?.filter(({ status }) => status === 'connected');
  if (connected && groups.data && (!ruleId || rule)) {
    return (
      <RuleForm
        key={ruleId ?? 'new'}
        communityId={id}
        accounts={connected}
        groups={groups.data}
        rule={rule}
        onDone={onDone}
      />
    );
  }
  const failed = [accounts, groups, rules].find(({ data, error }) => error && !data);
  return (
    <ManagePage
      section={final1121Manage.sections.content}
      title={ruleId ? words.rule : words.newRule}
      communityId={id}
    >
      {failed ? (
        <ReadFailed error={failed.error} onRetry={failed.refetch} />
      ) : ruleId && rules.data && !rule ? (
        <EmptyState kitIcon="repeat" title={words.ruleGone} />
      ) : (
        <SkeletonList count={4} />
      )}
    </ManagePage>
  );
}
