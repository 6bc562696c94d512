import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { belowButtons } from '@/kit/layout/safeBottom';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { V8Icon } from '@/kit/chat/V8Icon';
import { FootBox } from './FootBox';
import type { Foot } from './footOf';

interface ReadOnlyBarProps {
  foot: Exclude<Foot, 'composer' | 'muted'>;
  communityId: string;
  /** Who posts here. */
  name: string;
  /** The team posts here as well. */
  teamPosts: boolean;
  creatorFirst: string;
  talkGroup?: Group;
}

/** Says why somebody cannot write in a chat, and where they can. */
export function ReadOnlyBar({
  foot,
  communityId,
  name,
  teamPosts,
  creatorFirst,
  talkGroup,
}: ReadOnlyBarProps) {
  const { c, isDark } = useTheme();
  const { postLines, chatLines, groupChat } = useStrings();
  const router = useRouter();
  const below = { paddingBottom: belowButtons(useSafeAreaInsets().bottom, space[3]) };
  const meta = [typeStyle('meta'), { color: c.meta }];
  const talk = () =>
    talkGroup && router.push(toHref(`/(app)/community/${communityId}/groups/${talkGroup.id}`));
  const write = () => router.push(toHref(`/(app)/community/${communityId}/dm`));

  // Where colleagues post, too, the creator is not the only one.
  const who = (alone: (name: string) => string) => (teamPosts ? groupChat.teamOnly : alone)(name);
  const whoInLine = (alone: (name: string) => string) => who(alone).replace(/[.।]$/, '');

  const next = (kitIcon: KitIconName, title: string, onPress: () => void) => (
    <FootBox>
      <Button title={title} kitIcon={kitIcon} onPress={onPress} />
    </FootBox>
  );
  switch (foot) {
    case 'archived':
      return (
        <FootBox backgroundColor={c.canvas}>
          <Text style={[meta, styles.centred]}>{groupChat.archivedNote}</Text>
        </FootBox>
      );
    case 'pane':
      return (
        <FootBox>
          <Note
            kitIcon="info"
            tone="meta"
            text={`${who(postLines.broadcastOnly)} ${chatLines.membersPane.channelCan}`}
          />
        </FootBox>
      );
    case 'photos':
      return next('camera', chatLines.channelNext.shareOn(talkGroup?.name ?? ''), talk);
    case 'ask':
      return next('chat', chatLines.channelNext.ask, write);
    case 'channel': {
      const glass = isDark
        ? { backgroundColor: 'rgba(27,33,49,0.85)', borderTopColor: c.hairline }
        : { backgroundColor: 'rgba(255,255,255,0.85)', borderTopColor: 'rgba(13,17,28,0.07)' };
      return (
        <View style={[styles.line, styles.glass, below, glass]}>
          <V8Icon name="lock" size={16} stroke={2} color={isDark ? c.meta : '#5F6779'} />
          <Text numberOfLines={1} style={meta}>
            {whoInLine(postLines.channelLockHere)}
          </Text>
        </View>
      );
    }
    case 'locked':
      return (
        <View style={[styles.line, below]}>
          <KitIcon name="lock" size={18} color={c.meta} />
          <Text numberOfLines={1} style={meta}>
            {whoInLine(postLines.channelLock)}
          </Text>
        </View>
      );
    default: {
      const title = talkGroup
        ? chatLines.post.open
        : creatorFirst
          ? postLines.messageName(creatorFirst)
          : postLines.messageCreator;
      return (
        <View style={[styles.plain, below, { backgroundColor: c.sheet, borderTopColor: c.hairline }]}>
          <KitIcon name="info" size={20} color={c.meta} />
          <View style={styles.words}>
            <Text style={[typeStyle('metaSm'), { color: c.ink }]}>{whoInLine(postLines.broadcastOnly)}</Text>
            {talkGroup ? (
              <Text style={[typeStyle('metaSm'), { color: c.meta }]}>
                {chatLines.post.talkIn(talkGroup.name)}
              </Text>
            ) : null}
          </View>
          <Button
            title={title}
            variant="mini"
            miniTone="soft"
            full={false}
            onPress={talkGroup ? talk : write}
          />
        </View>
      );
    }
  }
}

const row = { flexDirection: 'row', alignItems: 'center' } as const;
const styles = StyleSheet.create({
  centred: { textAlign: 'center', paddingTop: space[2] },
  line: { ...row, justifyContent: 'center', gap: 8, paddingTop: 14, paddingHorizontal: space[3] },
  glass: { borderTopWidth: 1 },
  plain: {
    ...row,
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  words: { flex: 1, minWidth: 0, gap: 1 },
});
