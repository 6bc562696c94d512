import { View } from 'react-native';

import type { MineSearchGroup } from '@/contract/mineSearch';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { GroupMark } from '@/kit/people/GroupMark';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { ResultRow, type ResultsProps } from './ResultRow';

interface GroupResultsProps extends ResultsProps {
  groups: readonly MineSearchGroup[];
}

export function GroupResults({ groups, term, first, showCommunity, onOpened }: GroupResultsProps) {
  const { mineSearch: words, shell } = useStrings();
  const router = useWarmRouter();
  if (!groups.length) return null;
  return (
    <View>
      <SectionLabel first={first} text={shell.find.groupsN(groups.length)} />
      <Card kind="list">
        {groups.map((group) => {
          const { id, communityId, name, myStatus } = group;
          const joined = myStatus === null || myStatus === 'active';
          const badge = showCommunity ? publicAssetUrl(group.communityAvatarKey) : null;
          return (
            <ResultRow
              key={id}
              theme={group.communityTheme}
              leading={<GroupMark size={48} name={name} badgeUri={badge} />}
              text={name}
              term={term}
              meta={[
                showCommunity && group.communityName,
                shell.home.members(group.memberCount),
                group.archived ? shell.find.archived : !joined && shell.find.notJoined,
              ]}
              label={name}
              // discover.open says "Open community".
              act={joined ? words.open : words.view}
              onPress={() => {
                onOpened?.();
                router.push(toHref(`/(app)/community/${communityId}/groups/${id}${joined ? '' : '/join'}`));
              }}
            />
          );
        })}
      </Card>
    </View>
  );
}
