import { View } from 'react-native';

import type { GroupType } from '@/contract/group';
import { GroupBadge } from '@/kit/people/GroupBadge';
import { GroupMark } from '@/kit/people/GroupMark';
import { useTheme } from '@/kit/theme/useTheme';

export function IncludedMark({ name, type }: { name: string; type: GroupType }) {
  const { c } = useTheme();
  return (
    <View>
      <GroupMark name={name} size={38} />
      <GroupBadge type={type} size={16} ringColor={c.sheet} />
    </View>
  );
}
