/*
 * Shows one found group as a pressable row that opens the group's page inside its community. The
 * kind of group decides the icon, the accent and the second line together, so the three stay in
 * step.
 */
import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';
import { toHref } from '@/shell/toHref';

interface SearchGroupRowProps {
  communityId: string;
  group: Pick<Group, 'id' | 'name' | 'type' | 'joinMode' | 'memberCount'>;
  /** The gradient that the list gave this group. A paid one is always gold. */
  tone?: TileTone;
  creatorName?: string | null;
}

/** A group that a search within its community has found. */
export function SearchGroupRow({ communityId, group, tone = 'green', creatorName }: SearchGroupRowProps) {
  const { qa1, b1068, community } = useStrings();
  const router = useWarmRouter();
  const { id, name, type, joinMode, memberCount } = group;
  // The order of the tests matters: a broadcast returns first, so one with joinMode 'payment'
  // still gets 'mega' and no accent.
  const look = () => {
    if (type === 'broadcast')
      return {
        icon: 'mega',
        meta: creatorName ? qa1.get.channelFrom(creatorName) : qa1.get.channel,
      } as const;
    // Either sign of payment is enough, and tone is ignored here: a premium group given 'green'
    // still gets the gold accent.
    if (type === 'premium' || joinMode === 'payment')
      return {
        icon: 'rupee',
        accent: ART_GRADIENTS.gold[1],
        meta: qa1.search.paidGroup(memberCount),
      } as const;
    const meta = `${b1068.join.group} · ${community.chats.members(memberCount)}`;
    return { icon: 'groups', accent: ART_GRADIENTS[tone][1], meta } as const;
  };
  // Whatever look returns besides meta is spread onto GroupMark as props.
  const { meta, ...mark } = look();
  return (
    <Row
      chevron
      leading={<GroupMark solid size={48} name={name} {...mark} />}
      title={name}
      meta={meta}
      onPress={() => router.push(toHref(`/(app)/community/${communityId}/groups/${id}`))}
    />
  );
}
