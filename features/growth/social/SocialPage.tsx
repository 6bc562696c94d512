import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { SocialRuleInfo } from '@/contract/social';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { socialAccountsQuery } from '@/core/queries/me';
import { socialQueueQuery, socialRulesQuery } from '@/core/queries/social';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { Count } from '@/kit/marks/Count';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { NetworkMark } from './NetworkMark';
import { SocialAccountsList } from './SocialAccountsList';
import { SocialQueue } from './SocialQueue';
import { useSaveRule } from './useSaveRule';

/** The creator's accounts and rules. The team has the queue alone. */
export function SocialPage({ communityId }: { communityId: string }) {
  return useMay(communityId)('creator') ? (
    <Page communityId={communityId} />
  ) : (
    <SocialQueue communityId={communityId} />
  );
}

function Page({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().socialPosts;
  const accounts = useQuery(socialAccountsQuery());
  const rules = useQuery(socialRulesQuery(communityId));
  const waiting = useQuery(socialQueueQuery(communityId, 'waiting')).data?.counts.waiting;
  const connected = accounts.data?.filter(({ status }) => status === 'connected') ?? [];
  const open = (path: string) => router.push(toHref(`/community/${communityId}/growth/social/${path}`));
  return (
    <ManagePage title={words.title} purpose={words.purpose} communityId={communityId}>
      <Stack>
        <Card kind="list">
          <Row
            leading={<KitTile icon="clock" />}
            title={words.queue}
            meta={waiting === undefined ? undefined : words.waitingCount(waiting)}
            right={waiting ? <Count n={waiting} /> : null}
            chevron
            onPress={() => open('queue')}
          />
        </Card>
        <SectionLabel text={words.accounts} />
        {accounts.data ? (
          <SocialAccountsList communityId={communityId} accounts={accounts.data} />
        ) : (
          <ListState query={accounts} />
        )}
        <SectionLabel text={words.rules} />
        {rules.data?.length ? (
          <RuleRows communityId={communityId} rules={rules.data} onOpen={(id) => open(`rule?ruleId=${id}`)} />
        ) : (
          <ListState
            query={rules}
            empty={<EmptyState kitIcon="repeat" title={words.noRules} body={words.noRulesBody} />}
          />
        )}
        {accounts.data && rules.data ? (
          <Button
            variant="secondary"
            kitIcon="plus"
            title={words.newRule}
            whyNot={connected.length === 0 && words.connectFirst}
            onPress={() => open('rule')}
          />
        ) : null}
      </Stack>
    </ManagePage>
  );
}

interface RuleRowsProps {
  communityId: string;
  rules: readonly SocialRuleInfo[];
  onOpen: (ruleId: string) => void;
}

function RuleRows({ communityId, rules, onOpen }: RuleRowsProps) {
  const words = useStrings().socialPosts;
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  const save = useSaveRule(communityId, []);
  return (
    <Card kind="list" divided>
      {rules.map((rule) => {
        const { id, account, enabled, groupIds, format, pick, hashtag } = rule;
        const names = groups.filter((group) => groupIds.includes(group.id)).map(({ name }) => name);
        const title = names.join(', ') || words.formats[format];
        const fields = { groupIds, format, pick, hashtag };
        return (
          <Row
            key={id}
            leading={<NetworkMark provider={account.provider} />}
            title={title}
            meta={`${words.formats[format]} · ${hashtag ? `#${hashtag}` : words.picks[pick]}`}
            onPress={() => onOpen(id)}
            right={
              <Toggle
                accessibilityLabel={words.ruleOn(title)}
                value={enabled}
                onValueChange={(on) =>
                  save.mutate(
                    { opened: rule, accountId: account.id, fields, enabled: on },
                    { onError: (error) => showToast(error, { tone: 'failed' }) },
                  )
                }
              />
            }
          />
        );
      })}
    </Card>
  );
}
