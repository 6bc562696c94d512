import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Credential } from '@/contract/credentials';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myCredentialsQuery } from '@/core/queries/credentials';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem, RowLead } from '@/kit/design/RowItem';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { useCreatorCommunity } from '../useCreatorCommunity';

const LEADS: Record<Credential['status'], RowLead> = {
  pending: { k: 'tile', icon: 'clock', tone: 'blue' },
  verified: { k: 'tile', icon: 'certificate', tone: 'green' },
  rejected: { k: 'tile', icon: 'alert', tone: 'red' },
  expired: { k: 'tile', icon: 'alert', tone: 'gold' },
};

/** What a creator has sent to prove their profession, and how far its check is. */
export function Credentials() {
  const router = useRouter();
  const { convMeB, credentials } = useStrings();
  const words = credentials.list;
  const { purposeProofOfYour } = convMeB.dialogE19;
  const query = useQuery(myCredentialsQuery());
  const rows = (query.data?.credentials ?? []).map(({ id, type, number, status, validUntil }): RowItem => ({
    key: id,
    text: credentials.types[type],
    meta: [
      status === 'verified' ? number : words.status[status],
      status === 'verified' && validUntil && words.until(shortDate(validUntil)),
    ]
      .filter(Boolean)
      .join(' · '),
    lead: LEADS[status],
    ends: status === 'verified' ? [{ k: 'tag-green', text: words.status.verified }] : [],
  }));
  return (
    <ManagePage
      communityId={useCreatorCommunity()?.id}
      purpose={purposeProofOfYour}
      footer={
        <ActionBar>
          <Button title={words.add} onPress={() => router.push(toHref('/credentials/new'))} />
        </ActionBar>
      }
    >
      {rows.length ? (
        <Card kind="list">
          {rows.map((row) => (
            <DesignRow key={row.key} row={row} />
          ))}
        </Card>
      ) : (
        <ListState query={query} empty={<EmptyState kitIcon="certificate" title={words.none} />} />
      )}
    </ManagePage>
  );
}
