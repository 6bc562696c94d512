import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { isForAll } from '@/contract/agreed/isForAll';
import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { unarchivedGroups } from '../postingRules';
import { useAct } from './useAct';

interface MoveSheetProps {
  communityId: string;
  groupId: string;
  message: GroupMessage;
  onClose: () => void;
  onMove: (to: Group) => Promise<unknown>;
}

/** Where a post goes. */
export function MoveSheet({ communityId, groupId, message, onClose, onMove }: MoveSheetProps) {
  const { postActs } = useStrings();
  const { data: groups = [] } = useQuery(groupsQuery(communityId));
  const [picked, setPicked] = useState<Group | null>(null);
  const { isPending, error, run } = useAct();
  const mine = useMine(communityId);
  const from = groups.find(({ id }) => id === groupId);
  // What members have said in a closed group, also below a post of the team, is not for everybody.
  const isByTeam = message.author.isStaff && message.commentCount === 0;
  const staysAmongFew = from && !isForAll(from) && !isByTeam;
  const others = unarchivedGroups(groups).filter(
    (group) =>
      group.id !== groupId && mayIn(mine, 'posts.manage', group.id) && !(staysAmongFew && isForAll(group)),
  );
  return (
    <Sheet
      open
      onClose={onClose}
      title={postActs.moveTitle}
      subtitle={others.length ? postActs.moveBody : postActs.moveNone}
      footer={
        others.length ? (
          <View style={{ gap: 12 }}>
            {error ? (
              <Text role="alert" variant="caption" tone="danger">
                {error}
              </Text>
            ) : null}
            <Button
              title={postActs.moveCta}
              loading={isPending}
              disabled={!picked}
              onPress={() => picked && void run(() => onMove(picked), onClose)}
            />
          </View>
        ) : undefined
      }
    >
      <ChooseOne>
        {others.map((group) => (
          <Option
            key={group.id}
            title={group.name}
            meta={group.description ?? undefined}
            on={picked?.id === group.id}
            onPress={() => setPicked(group)}
          />
        ))}
      </ChooseOne>
    </Sheet>
  );
}
