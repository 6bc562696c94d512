/*
 * Shows a line of facts about a member above the list of what the team can do. The number of held
 * posts comes from the caller, the rest from useMemberSummary. Nothing is carried out here: a tap
 * hands the chosen act to `onPick`, and the caller either does it or asks first.
 */
import type { MemberAction } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { SheetSub } from '@/kit/sheet/SheetSub';
import { useTheme } from '@/kit/theme/useTheme';

import { useMemberSummary } from './useMemberSummary';

/**
 * Taken from the contract's own union, so that a pick can go to changeMember as it is. Acts that
 * take something back are not among them.
 */
export type MemberPick = Extract<MemberAction['action'], 'mute' | 'warn' | 'remove' | 'ban'>;

interface MemberMoreSheetProps {
  communityId: string;
  membershipId: string;
  communityName: string;
  name: string;
  /** How many of the member's posts wait for the team. */
  heldCount: number;
  /**
   * For leaving without a pick; a tap on an act calls only `onPick`.
   */
  onClose: () => void;
  /** The caller closes the sheet, or puts a question in its place. */
  onPick: (action: MemberPick) => void;
}

/** What the team knows about a member, and what it can do. */
export function MemberMoreSheet(props: MemberMoreSheetProps) {
  const { communityId, membershipId, communityName, name, heldCount, onClose, onPick } = props;
  const { c } = useTheme();
  const words = useStrings().manageTab.held;
  const { data: known } = useMemberSummary(communityId, membershipId);
  // Until the summary has loaded, `known` is undefined and just the number of held posts shows.
  // With it the line reads joined, held, strikes, in this order.
  const facts = [
    known && words.since(shortDate(known.joinedAt)),
    words.heldN(heldCount),
    known && words.strikesN(known.strikes),
  ];
  return (
    <Sheet open title={name} onClose={onClose}>
      <SheetSub text={facts.filter(Boolean).join(' · ')} />
      <SheetList
        iconSize={18}
        iconColor={c.ink}
        items={[
          {
            key: 'mute',
            icon: 'clock',
            label: words.mute24,
            meta: words.mute24Meta,
            // useMemberActs runs this at once, without a question, for the 24 hours that
            // changeMember fills in.
            onPress: () => onPick('mute'),
          },
          {
            key: 'warn',
            icon: 'alert',
            label: words.warn,
            meta: words.warnMeta,
            // Like remove and ban, this leads to a dialog in useMemberActs before anything is
            // sent.
            onPress: () => onPick('warn'),
          },
          {
            key: 'remove',
            icon: 'logout',
            label: words.removeFrom(communityName),
            meta: words.removeMeta,
            onPress: () => onPick('remove'),
          },
          {
            key: 'ban',
            icon: 'lock',
            label: words.ban,
            meta: words.banMeta,
            danger: true,
            onPress: () => onPick('ban'),
          },
        ]}
      />
    </Sheet>
  );
}
