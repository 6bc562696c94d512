/*
 * Reads a group's overview from the server and shows its team, the aliases it names and the count
 * of shared files in one card. Until there is data ListState is given the query to show how it
 * stands. The member count comes from the group passed in and not from this read, so the two can
 * differ in age.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey } from '@/core/queries/keys';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { fs, lh } from '@/kit/theme/typeSizes';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { RoundIc } from '../RoundIc';
import { FaceStack } from './FaceStack';

/** Who runs a group, who is in it, and how much they have shared. */
export function GroupPeople({ group: { communityId, id: groupId, memberCount } }: { group: Group }) {
  const { about, community, p17Groups } = useStrings();
  // The key begins with the community's groups key, so invalidating that one, as LeaveGroup does,
  // reaches this read too. The group's id and 'about' keep it apart from the list itself.
  const overview = useQuery({
    queryKey: [...groupsKey(communityId), groupId, 'about'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/about', {
          params: { path: { communityId, groupId } },
        }),
      ),
  });
  // Looks at data and not at the error, so an overview that was read once stays up when a later
  // refetch fails.
  if (!overview.data) return <ListState tight query={overview} skeleton={<SkeletonList count={2} />} />;
  // A sharedCount of null leaves the row out, 0 says that nothing was shared, and 5 gives the
  // count. So null and 0 must be kept apart, and a plain truth check would mix them up.
  const { team, aliases, sharedCount } = overview.data;
  // Team members are keyed by position, as no id is read from their entries. The first name is
  // shown where firstName finds one and the whole name otherwise, while the label read aloud has
  // the full name and role.
  return (
    <Card kind="list" divided>
      <View style={styles.people}>
        {team.map(({ name, avatarKey, role }, at) => (
          <View key={at} accessible aria-label={`${name}, ${about.roles[role]}`} style={styles.person}>
            <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={48} />
            <Text variant="caption" numberOfLines={1} style={styles.name}>
              {firstName(name) || name}
            </Text>
            <Text variant="m" numberOfLines={1} style={styles.role}>
              {about.roles[role]}
            </Text>
          </View>
        ))}
      </View>
      {aliases.length > 0 ? (
        <Row
          leading={<FaceStack faces={aliases.map((name) => ({ name, uri: null }))} />}
          title={community.chats.members(memberCount)}
          meta={aliases.join(', ')}
        />
      ) : null}
      {sharedCount === null ? null : (
        <Row
          leading={<RoundIc icon="image" tone="violet" />}
          title={p17Groups.about.photosFiles}
          meta={sharedCount > 0 ? p17Groups.about.shared(sharedCount) : p17Groups.about.sharedNone}
        />
      )}
    </Card>
  );
}

/**
 * A column of 64 leaves 8 on each side of a photo of 48, and names longer than the column are cut
 * to one line.
 */
const styles = StyleSheet.create({
  people: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 14 },
  person: { width: 64, alignItems: 'center' },
  name: { marginTop: 6, textAlign: 'center' },
  role: { fontSize: fs.tag, lineHeight: lh.tag, textAlign: 'center' },
});
