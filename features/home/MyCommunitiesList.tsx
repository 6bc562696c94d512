import { useQuery } from '@tanstack/react-query';
import { Link } from 'expo-router';
import { Pressable, ScrollView, View } from 'react-native';

import type { CommunitySummary } from '@/contract/community';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useAuth } from '@/core/session/useAuth';
import { Text } from '@/kit/text/Text';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

function CommunityGroups({ community }: { community: CommunitySummary }) {
  const { c } = useTheme();
  const groups = useQuery(groupsQuery(community.id));
  return (
    <View style={{ backgroundColor: c.sheet, borderRadius: radius.lg, padding: space[4], gap: space[3] }}>
      <Text variant="title">{community.name}</Text>
      {groups.data
        ?.filter((group) => !group.archivedAt && group.membership === 'active')
        .map((group) => (
          <Link key={group.id} href={`/community/${community.id}/groups/${group.id}`} asChild>
            <Pressable accessibilityRole="link">
              <Text>{group.name}</Text>
              <Text tone="muted" numberOfLines={1}>
                {group.lastMessagePreview}
              </Text>
            </Pressable>
          </Link>
        ))}
    </View>
  );
}

/** My communities, each with the groups that I am in. */
export function MyCommunitiesList() {
  const { c } = useTheme();
  const strings = useStrings();
  const communities = useQuery(myCommunitiesQuery());
  const signOut = useAuth((auth) => auth.signOut);
  const name = useAuth((auth) => auth.session?.account.displayName);
  const all = [...(communities.data?.running ?? []), ...(communities.data?.joined ?? [])];

  return (
    <ScrollView style={{ flex: 1, backgroundColor: c.bg }}>
      <View style={{ width: '100%', maxWidth: 640, alignSelf: 'center', padding: space[4], gap: space[4] }}>
        <Text variant="title">{name}</Text>
        {!communities.data && communities.error && <Text>{communities.error.message}</Text>}
        {all.map((community) => (
          <CommunityGroups key={community.id} community={community} />
        ))}
        <Pressable accessibilityRole="button" onPress={() => void signOut()}>
          <Text tone="muted">{strings.shell.settings.signOut}</Text>
        </Pressable>
      </View>
    </ScrollView>
  );
}
