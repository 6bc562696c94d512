/*
 * Draws one group as a list row in two forms: one for a group whose messages can be read, one for
 * a group that still has to be joined. Both use the same leading mark and hand the whole group
 * back through onPress. The second form takes its caption and button word from useTerms, but a
 * pending membership overrides both.
 */
import { StyleSheet } from 'react-native';

import type { Group } from '@/contract/group';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { Tag } from '@/kit/marks/Tag';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';
import { ownColourOf } from '@/shell/communities/communityLook';
import { useLastWords } from '@/shell/rows/useLastWords';

interface GroupRowProps {
  group: Group;
  selected?: boolean;
  onPress: (group: Group) => void;
}

function Mark({ group }: { group: Group }) {
  const kind = groupKindOf(group);
  const accent = ownColourOf(group);
  // Gold marks a paid group only when ownColourOf gives no accent, so a group's own colour is
  // never passed together with a tone.
  const tone = kind === 'paid' && !accent ? 'gold' : undefined;
  return <GroupMark name={group.name} icon={KIND_HUES[kind].icon} {...{ tone, accent }} />;
}

/** A group that I may read, with its newest message. */
export function OpenGroupRow({ group, selected, onPress }: GroupRowProps) {
  // The route is prefetched on press-in, before the press completes, which gives the group's page
  // a head start.
  const prefetch = usePrefetch();
  return (
    <Row
      {...useLastWords(group)}
      leading={<Mark group={group} />}
      title={group.name}
      sel={selected}
      onPressIn={() => prefetch(`/(app)/community/${group.communityId}/groups/${group.id}`)}
      onPress={() => onPress(group)}
    />
  );
}

/**
 * The first matching joinMode wins, and the last return serves whatever mode is left. A paid group
 * without a price still gets a button, with the plain join word on it.
 */
function useTerms(group: Group) {
  const { community, qa1 } = useStrings();
  const words = community.chats;
  const { joinMode, price, type, memberCount } = group;
  // With no members this is false instead of a count. The last return falls back to the plain
  // group chat wording when dotted yields nothing.
  const size = memberCount > 0 && words.members(memberCount);
  if (joinMode === 'invite') return { meta: words.byInvite, verb: words.view };
  if (joinMode === 'synced') return { meta: words.withPlan, verb: words.view };
  if (joinMode === 'approval') return { meta: words.byRequest, verb: words.ask };
  if (joinMode === 'payment')
    return {
      meta: qa1.get.paidGroup,
      verb: price ? qa1.get.priceTag(rupees(price.pricePaise), price.interval) : words.join,
    };
  return {
    meta: dotted(type === 'broadcast' && qa1.get.channel, size) || qa1.get.groupChat,
    verb: words.join,
  };
}

/** A group that I am not in, with its way in. */
export function JoinGroupRow({ group, selected, busy, onPress }: GroupRowProps & { busy: boolean }) {
  const words = useStrings().community.chats;
  const { meta, verb } = useTerms(group);
  // While the request is pending the button gives way to a tag, but the row itself stays
  // pressable.
  const waits = group.membership === 'pending';
  const press = () => onPress(group);
  return (
    <Row
      leading={<Mark group={group} />}
      title={group.name}
      meta={waits ? words.waiting : meta}
      sel={selected}
      right={
        waits ? (
          <Tag label={words.asked} style={styles.tag} />
        ) : (
          <Button
            variant="mini"
            title={verb}
            accessibilityLabel={`${verb}, ${group.name}`}
            loading={busy}
            onPress={press}
          />
        )
      }
      onPress={press}
    />
  );
}

const styles = StyleSheet.create({ tag: { alignSelf: 'center' } });
