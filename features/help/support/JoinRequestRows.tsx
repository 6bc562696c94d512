import { View } from 'react-native';

import type { JoinRequest } from '@/contract/members';
import { useStrings } from '@/core/locale/useStrings';
import { useDecideRequest } from '@/features/moderation/acts/useDecideRequest';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { StillRows } from '@/kit/press/StillRows';
import { Row } from '@/kit/rows/Row';

import { nameOf } from '@/features/moderation/nameOf';

interface JoinRequestRowsProps {
  communityId: string;
  requests: readonly JoinRequest[];
}

/** Who asks to be let into a group. */
export function JoinRequestRows({ communityId, requests }: JoinRequestRowsProps) {
  const { help } = useStrings();
  return (
    <View>
      <SectionLabel text={help.memberReq.joins} count={requests.length} />
      <StillRows rows={requests.map(({ id }) => id)}>
        <Card kind="list" divided>
          {requests.map((request) => (
            <JoinRequestRow key={request.id} communityId={communityId} request={request} />
          ))}
        </Card>
      </StillRows>
    </View>
  );
}

function JoinRequestRow({ communityId, request }: { communityId: string; request: JoinRequest }) {
  const { letIn, isIn } = useStrings().help.memberReq;
  const decide = useDecideRequest(communityId, request.groupId);
  const name = nameOf(request);
  const onPress = () =>
    decide.mutate(
      { id: request.id, approve: true },
      { onSuccess: () => showToast(isIn(name), { icon: 'check' }) },
    );
  return (
    <Row
      wrap
      leading={<PersonPhoto name={name} />}
      title={name}
      meta={[request.groupName, request.answer].filter(Boolean).join(' · ')}
      right={
        <Button variant="mini" miniTone="p" title={letIn} loading={decide.isPending} onPress={onPress} />
      }
    />
  );
}
