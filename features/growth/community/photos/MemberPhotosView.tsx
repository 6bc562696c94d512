/*
 * Shows the photos of one group at a time and decides who sees which page. Those who may review
 * get the staff page; everybody else gets a wall with a button to add a photo. On the wall, the
 * loaded groups and the picked id go through `useWalls`, which returns the group in view and its
 * query, and everything below is drawn from these two.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FirstRows } from '@/kit/list/FirstRows';
import { PickRow } from '@/kit/rows/PickRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { AT_FIRST, photoGroups, useWalls } from './photoGroups';
import { StaffPhotos } from './StaffPhotos';
import { WallTile } from './WallTile';

/**
 * `groupId` is the group to start with. Both pages copy it into state once, so a later change of
 * the prop does not move a page that is already open.
 */
interface MemberPhotosProps {
  communityId: string;
  groupId?: string;
}

/** The photos that members post: a wall for everybody, a review for those of the team who decide about posts. */
export function MemberPhotosView(props: MemberPhotosProps) {
  // Asked for the community as a whole. The two pages are separate components, so each has its own
  // hooks, and a change of this right mounts the other one afresh.
  const reviews = useMay(props.communityId)('moderation.review');
  return reviews ? <StaffPhotos {...props} /> : <Wall {...props} />;
}

function Wall({ communityId, groupId }: MemberPhotosProps) {
  const router = useRouter();
  const onBack = usePaneBack();
  const words = useStrings().growth.photoWall;
  const read = useQuery(groupsQuery(communityId));
  const isTeam = useMay(communityId)('team');
  const groups = photoGroups(read.data ?? [], isTeam);
  // May be undefined or name a group that is not in the list. The rest of the page therefore reads
  // `group` from `useWalls`, never `picked`, and the picker shows the group whose photos are
  // really there.
  const [picked, pick] = useState(groupId);
  const { group, wall } = useWalls(communityId, groups, picked);
  const photos = wall?.data?.photos ?? [];
  const page = `/community/${communityId}`;
  // Without photos, the state of the wall's query is shown once there is one; without a group, it
  // is that of the groups' query, since no wall can be asked for yet. The key on `FirstRows` makes
  // it start over with the first photos when the group changes.
  return (
    <ProgramActionScreen
      top={<SubTop title={words.title} subtitle={group?.name} onBack={onBack} />}
      bar={
        group ? (
          <Button
            kitIcon="image"
            title={words.add}
            onPress={() => router.push(toHref(`${page}/growth/compose/photo?groupId=${group.id}`))}
          />
        ) : null
      }
    >
      {groups.length > 1 ? (
        <FormCard>
          <PickRow
            label={words.group}
            value={group?.id}
            options={groups.map(({ id, name }) => ({ key: id, label: name }))}
            onPick={pick}
          />
        </FormCard>
      ) : null}
      {photos.length ? (
        <FirstRows key={group?.id} first={AT_FIRST} rows={photos}>
          {(shown) => (
            <View style={styles.wall}>
              {shown.map((photo) => (
                <WallTile
                  key={photo.id}
                  photo={photo}
                  pickLabel={words.pick}
                  onOpen={({ id }) => router.push(toHref(`${page}/groups/${group?.id}/post/${id}`))}
                />
              ))}
            </View>
          )}
        </FirstRows>
      ) : null}
      {photos.length || !wall ? null : (
        <ListState
          query={wall}
          empty={<EmptyState kitIcon="image" title={words.none} body={words.noneBody} />}
        />
      )}
      {group ? null : (
        <ListState
          query={read}
          empty={<EmptyState kitIcon="groups" title={words.noGroup} body={words.noGroupBody} />}
        />
      )}
    </ProgramActionScreen>
  );
}

const styles = StyleSheet.create({
  wall: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
});
