/*
 * Draws the bar at the top of a chat: a back button, the group's mark, name and line of members,
 * then whatever the caller adds at the end. The whole middle is one press target that calls
 * onInfo. The group may be missing, and the bar then shows a skeleton for the mark, an empty name
 * and no members line. Inside a pane it drops both the back button and the space for the status
 * bar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { KitIcon } from '@/kit/icons/KitIcon';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { usePane } from '@/kit/layout/panes';
import { useStatusInset } from '@/kit/layout/statusInset';
import { Press } from '@/kit/press/Press';
import { Skeleton } from '@/kit/states/Skeleton';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';
import { usePageName } from '@/kit/top/usePageName';
import { accentOf, ownColourOf } from '@/shell/communities/communityLook';
import { usePaneBack } from '@/shell/usePaneBack';

import { isGroupMuted } from '../groups/isGroupMuted';
import { ChatBarButton } from '../look/ChatBarButton';
import { chatBarStyles } from '../look/chatBarStyles';

interface ChatTopProps {
  group?: Group;
  /**
   * A fallback for the mark's accent: it counts only when ownColourOf gives nothing for the group.
   */
  theme?: string | null;
  onInfo: () => void;
  /** In place of leaving the chat. */
  onBack?: () => void;
  /** At the end of the bar. */
  children?: ReactNode;
}

/** Whose chat this is. A press leads to what the group is about, or to its settings. */
export function ChatTop({ group, theme, onInfo, onBack, children }: ChatTopProps) {
  const { c } = useTheme();
  const strings = useStrings();
  // Asked for even when onBack is given, because a hook has to run on each render.
  const back = usePaneBack();
  // A null from usePane means the bar stands at the top of the screen and must clear the status
  // bar itself: with an inset of 47 the padding is 47, in a pane it is 0.
  const inPane = usePane() !== null;
  const top = useStatusInset();
  usePageName(group?.name);
  // Stays undefined without a group. A broadcast group wraps this text in the channel wording, any
  // other shows it as it is.
  const members = group && strings.home.members(group.memberCount);
  const isMuted = useTimely((now) => isGroupMuted(group, now));
  return (
    <View style={[chatBarStyles.bar, { paddingTop: inPane ? 0 : top }, inPane && chatBarStyles.inPane]}>
      {inPane ? null : (
        <ChatBarButton tight icon="back" label={strings.common.back} onPress={onBack ?? back} />
      )}
      <Press
        feel="row"
        role="button"
        accessibilityLabel={group?.name}
        onPress={onInfo}
        style={[chatBarStyles.who, styles.rounded]}
      >
        {group ? (
          <GroupMark
            name={group.name}
            icon={KIND_HUES[groupKindOf(group)].icon}
            accent={ownColourOf(group) ?? accentOf(theme)}
            size={CHAT.size.barAvatar}
          />
        ) : (
          <Skeleton style={styles.mark} />
        )}
        <View style={chatBarStyles.words}>
          <View style={styles.line}>
            <ScaledText role="heading" numberOfLines={1} style={[styles.name, { color: c.ink }]}>
              {group?.name ?? ''}
            </ScaledText>
            {isMuted ? (
              <View accessibilityLabel={strings.groupChat.alertsOff}>
                <KitIcon name="bellOff" size={15} color={c.meta} />
              </View>
            ) : null}
          </View>
          {group ? (
            <ScaledText numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
              {group.type === 'broadcast' ? strings.postLines.channel(members ?? '') : members}
            </ScaledText>
          ) : null}
        </View>
      </Press>
      {children}
    </View>
  );
}

/**
 * The skeleton has the size of the real mark, so the bar does not shift when the group arrives.
 * The name may shrink, which leaves room for the bell of a muted group beside it.
 */
const styles = StyleSheet.create({
  rounded: { borderRadius: 16 },
  mark: { width: CHAT.size.barAvatar, height: CHAT.size.barAvatar, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...typeStyle('name'), flexShrink: 1 },
});
