import { useQuery } from '@tanstack/react-query';

import type { JoinRequest } from '@/contract/members';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { accessRequestsQuery, orderTicketsQuery } from '@/core/queries/studio';
import { useDecideRequest } from '@/features/moderation/acts/useDecideRequest';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { RequestRow } from '../RequestRow';
import { type ReplyDrafts, withBegun } from './replyDrafts';

interface RequestsLaneProps {
  communityId: string;
  drafts: ReplyDrafts;
  onOrders: () => void;
}

/** Who asks to be let into a group; orders with a problem lie behind the last row. */
export function RequestsLane({ communityId, drafts, onOrders }: RequestsLaneProps) {
  const words = useStrings().modq;
  const mayAnswer = useMay(communityId)('orders.manage');
  const query = useQuery({ ...accessRequestsQuery(communityId), refetchOnMount: 'always' });
  const tickets = useQuery({ ...orderTicketsQuery(communityId), enabled: mayAnswer }).data ?? [];
  const orders = withBegun(tickets, drafts).length;
  return (
    <Stack>
      {query.data?.length ? (
        <FirstRows rows={query.data}>
          {(first) => (
            <Stack>
              {first.map((request) => (
                <Access key={request.id} {...{ communityId, request }} />
              ))}
            </Stack>
          )}
        </FirstRows>
      ) : (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="users" title={words.noJoins} body={words.noJoinsBody} />}
        />
      )}
      {orders ? (
        <Card kind="list">
          <Row
            chevron
            leading={<KitTile icon="box" />}
            title={words.orderHelp}
            meta={words.orderHelpWaits(orders)}
            onPress={onOrders}
          />
        </Card>
      ) : null}
    </Stack>
  );
}

function Access({ communityId, request }: { communityId: string; request: JoinRequest }) {
  const decide = useDecideRequest(communityId, request.groupId);
  return (
    <RequestRow
      row={{ kind: 'access', item: request, at: request.createdAt }}
      onAccess={({ id }, approve) => decide.mutate({ id, approve })}
    />
  );
}
