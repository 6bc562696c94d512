/*
 * Draws the card where a creator ticks the groups that come with a purchase and sets a length for
 * each ticked one. It keeps no picks of its own: they come in through `picks`, and each tick or
 * new length sends a whole new list to `onPicks`. `PendingGroups` uses it before a product is made
 * and `ProductGroups` afterwards, so saving is left to the caller.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Group } from '@/contract/group';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AccessRow } from './AccessRow';
import { GroupPick } from './GroupPick';
import { canComeWith } from './includedGroups';

interface GroupChoiceProps {
  communityId: string;
  groups: readonly Group[];
  /** Whether they come with something that costs nothing. */
  isFree?: boolean;
  /**
   * One entry for each ticked group. Each entry also draws an `AccessRow` under the list.
   */
  picks: readonly IncludedGroupPick[];
  /**
   * Gets the full new list, not just the change.
   */
  onPicks: (picks: IncludedGroupPick[]) => void;
  /** Groups that stay on the list, though they could not be picked today. */
  kept?: readonly Pick<IncludedGroupPick, 'groupId'>[];
  /** Another number draws the lengths anew. */
  draft?: number;
  /** The line under a group's name. */
  metaOf: (group: Group) => string;
  /**
   * A locked group is shown but cannot be pressed.
   */
  isLocked?: (group: Group) => boolean;
  startsAt?: string | null;
  /** Under the list of groups. */
  note?: ReactNode;
}

/** Which groups come with a purchase, and how long buyers keep each. */
export function GroupChoice(props: GroupChoiceProps) {
  // `draft` is part of each `AccessRow` key. The row reads its length only when it mounts, so
  // going from 0 to 1 mounts it again and the field shows the length in `picks`.
  const { communityId, picks, kept = [], draft = 0, onPicks, metaOf, isLocked, startsAt, note } = props;
  const words = useStrings().includedEditor;
  const { c } = useTheme();
  // A group in `kept` stays even if `canComeWith` now refuses it. Otherwise a picked group could
  // drop off the list, with no way to untick it and no name for its length row.
  const offered = props.groups.filter(
    (group) => canComeWith(group, props.isFree) || kept.some(({ groupId }) => groupId === group.id),
  );
  // With something free the whole card goes when there is nothing to offer. With something paid it
  // stays and says that there is no group yet.
  if (props.isFree && offered.length === 0) return null;
  const isPicked = (id: string) => picks.some(({ groupId }) => groupId === id);
  // A newly ticked group goes to the end and is kept for good until a length is chosen. With A
  // picked, pressing B gives A and B, and pressing A then leaves B alone.
  const toggle = (id: string) =>
    onPicks(
      isPicked(id)
        ? picks.filter(({ groupId }) => groupId !== id)
        : [...picks, { groupId: id, accessDays: null }],
    );
  return (
    <FormCard>
      <View style={{ gap: 2 }}>
        <Text role="heading" style={[typeStyle('section'), { color: c.ink }]}>
          {words.title}
        </Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.purpose}</Text>
      </View>
      {offered.length === 0 ? <NoGroup communityId={communityId} /> : null}
      {offered.map((group) => (
        <GroupPick
          key={group.id}
          name={group.name}
          meta={metaOf(group)}
          on={isPicked(group.id)}
          locked={isLocked?.(group)}
          onPress={() => toggle(group.id)}
        />
      ))}
      {note}
      {picks.map(({ groupId, accessDays }) => (
        <AccessRow
          key={`${groupId} ${draft}`}
          name={offered.find(({ id }) => id === groupId)?.name ?? ''}
          days={accessDays}
          startsAt={startsAt}
          onChange={(days) =>
            onPicks(picks.map((pick) => (pick.groupId === groupId ? { ...pick, accessDays: days } : pick)))
          }
        />
      ))}
    </FormCard>
  );
}

/**
 * Stands in for the list when no group can be offered.
 */
function NoGroup({ communityId }: { communityId: string }) {
  const words = useStrings().includedEditor;
  const router = useRouter();
  // Only those who may manage the community's settings get the button for a new group; others see
  // just the text.
  const mayMake = useMay(communityId)('settings.manage');
  return (
    <FormRow
      label={words.emptyTitle}
      hint={words.emptyText}
      trailing={
        mayMake ? (
          <Button
            variant="mini"
            kitIcon="plus"
            title={words.newGroup}
            onPress={() => router.push(`/community/${communityId}/groups/new`)}
          />
        ) : null
      }
    />
  );
}
