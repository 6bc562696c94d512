/*
 * Shows one member's facts, answers and possible actions in a sheet, and swaps the sheet for a
 * dialog when removing or banning needs a yes. The caller's callbacks decide what is offered:
 * without onAct there are no actions, and without onMessage no message. Every action closes the
 * sheet first and is then handed to the caller, which carries it out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityMember, MemberAction } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { BanDialog, RemoveMemberDialog } from '@/features/moderation/member/MemberDialogs';
import { useMemberSummary } from '@/features/moderation/member/useMemberSummary';
import { nameOf } from '@/features/moderation/nameOf';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { SheetSub } from '@/kit/sheet/SheetSub';
import { useTheme } from '@/kit/theme/useTheme';

import { JoinAnswers } from './JoinAnswers';

interface MemberSheetProps {
  communityId: string;
  communityName: string;
  member: CommunityMember;
  /** Left out for the person themselves, and for those whom only the creator may restrict. */
  onAct?: (action: MemberAction['action']) => void;
  /** Left out for those who may not write from the inbox. */
  onMessage?: () => void;
  onClose: () => void;
}

/** One member: what the team knows about them, and what it can do. */
export function MemberSheet(props: MemberSheetProps) {
  const { communityId, communityName, member, onAct, onMessage, onClose } = props;
  const { c } = useTheme();
  const {
    manageTab: { held },
    members: words,
    p17Members,
  } = useStrings();
  // Undefined until it arrives; the sheet opens at once and adds strikes and answers later.
  const { data: known } = useMemberSummary(communityId, member.membershipId);
  // Null shows the sheet itself. Nothing here sets it back to null, since cancelling a dialog
  // closes everything instead of returning to the sheet.
  const [asked, setAsked] = useState<'remove' | 'ban' | null>(null);
  const name = nameOf(member);
  // Closing comes before acting, so the caller must not rely on this sheet still being open when
  // onAct runs.
  const act = (action: MemberAction['action']) => {
    onClose();
    onAct?.(action);
  };
  // The ban dialog also offers the milder way, so it can end in "remove" as well.
  if (asked === 'ban')
    return (
      <BanDialog name={name} onBan={() => act('ban')} onRemove={() => act('remove')} onCancel={onClose} />
    );
  if (asked === 'remove')
    return (
      <RemoveMemberDialog {...{ name, communityName }} onRemove={() => act('remove')} onCancel={onClose} />
    );

  // Somebody who is out can only be let back in; muting, removing and messaging are not offered.
  const isOut = member.status === 'banned' || member.status === 'removed';
  const message: SheetListItem = { key: 'message', icon: 'chat', label: words.message, onPress: onMessage };
  // One place in the list for both directions. Neither asks first, unlike removing and banning.
  const mute: SheetListItem =
    member.status === 'muted'
      ? { key: 'unmute', icon: 'clock', label: words.unmute, onPress: () => act('unmute') }
      : { key: 'mute', icon: 'clock', label: held.mute24, meta: held.mute24Meta, onPress: () => act('mute') };
  const acts: SheetListItem[] = isOut
    ? [
        {
          key: 'unban',
          icon: 'check',
          label: member.status === 'banned' ? words.unban : words.letBack,
          meta: words.unbanMeta,
          // The same action serves banned and removed members; just the label differs.
          onPress: () => act('unban'),
        },
      ]
    : [
        mute,
        {
          key: 'remove',
          icon: 'logout',
          label: held.removeFrom(communityName),
          meta: held.removeMeta,
          onPress: () => setAsked('remove'),
        },
        {
          key: 'ban',
          icon: 'lock',
          label: held.ban,
          meta: held.banMeta,
          danger: true,
          onPress: () => setAsked('ban'),
        },
      ];
  // A banned member seen by somebody with both callbacks gets a single item, "unban". With no
  // items the list is not drawn.
  const items = [...(onMessage && !isOut ? [message] : []), ...(onAct ? acts : [])];
  // The strikes are undefined before the summary is there, and the filter below drops them so that
  // no loose dot is left behind.
  const facts = [held.since(shortDate(member.joinedAt)), known && held.strikesN(known.strikes)];
  return (
    <Sheet open title={name} onClose={onClose}>
      <SheetSub text={facts.filter(Boolean).join(' · ')} />
      {known?.answers.length ? (
        <View style={styles.answers}>
          <SectionLabel first tight text={p17Members.sheet.joinAnswer} />
          <JoinAnswers answers={known.answers} />
        </View>
      ) : null}
      {items.length ? <SheetList iconSize={18} iconColor={c.ink} items={items} /> : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({ answers: { gap: 10, marginBottom: 12 } });
