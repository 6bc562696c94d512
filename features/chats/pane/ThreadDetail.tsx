import { hashKey, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useScreenshotBlock } from '@/core/communities/ScreenshotBlock';
import { useStrings } from '@/core/locale/useStrings';
import { dmKey, feedKey, inboxThreadKey } from '@/core/queries/keys';
import { tellsOfChat } from '@/core/realtime/readAlerts';
import { useAlertsSeen } from '@/core/realtime/useAlertsSeen';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { Button } from '@/kit/buttons/Button';
import { Banner } from '@/kit/cards/Banner';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { ThreadSkeleton } from '@/shell/skeletons/ThreadSkeleton';
import { TopSafeArea } from '@/shell/TopSafeArea';

import type { ChatTarget } from '../ChatItem';
import { FailedDetail } from './FailedDetail';

const loadGroup = () => import('@/features/chat/room/GroupFeedView');
const loadDm = () => import('@/features/dm/DirectMessagesScreen');
const loadMember = () => import('@/features/inbox/InboxThreadView');

function keyOf(chat: ChatTarget) {
  if (chat.kind === 'group') return feedKey(chat.groupId);
  return chat.kind === 'dm' ? dmKey(chat.communityId) : inboxThreadKey(chat.communityId, chat.threadId);
}

/** The platform broke down over a chat of which nothing is saved. Refusals are the chat's own to explain. */
function useBrokeDown(chat: ChatTarget) {
  const client = useQueryClient();
  const hash = hashKey(keyOf(chat));
  const [failed, setFailed] = useState(false);
  useEffect(
    () =>
      client.getQueryCache().subscribe((event) => {
        if (event.type !== 'updated' || event.query.queryHash !== hash) return;
        const { action, query } = event;
        if (action.type === 'success') setFailed(false);
        if (action.type === 'error')
          setFailed(!query.state.data && action.error instanceof ApiError && action.error.status >= 500);
      }),
    [client, hash],
  );
  return { failed, retry: () => setFailed(false) };
}

function OfflineBanner() {
  const client = useQueryClient();
  const words = useStrings().shell.wideChats;
  const tryNow = () => void client.refetchQueries({ type: 'active' });
  return (
    <View role="alert" aria-live="assertive" style={styles.banner}>
      <Banner
        icon="alert"
        text={words.offlineThread}
        right={<Button variant="mini" title={words.tryNow} onPress={tryNow} />}
      />
    </View>
  );
}

function Conversation({ chat, banner }: { chat: ChatTarget; banner: ReactNode }) {
  const { kind, communityId } = chat;
  const group = useLoadedPart(kind === 'group', loadGroup);
  const dm = useLoadedPart(kind === 'dm', loadDm);
  const member = useLoadedPart(kind === 'member', loadMember);
  if (kind === 'dm' && dm)
    return <dm.DirectMessagesScreen embedded communityId={communityId} banner={banner} />;
  return (
    <>
      {banner}
      {chat.kind === 'group' && group ? (
        <group.GroupFeedView embedded communityId={communityId} groupId={chat.groupId} />
      ) : chat.kind === 'member' && member ? (
        <member.InboxThreadView embedded communityId={communityId} threadId={chat.threadId} />
      ) : (
        <ThreadSkeleton />
      )}
    </>
  );
}

/** Where the alerts of a direct chat lead to. */
const pageOf = (chat: ChatTarget) =>
  `/community/${chat.communityId}/${chat.kind === 'member' ? `inbox/${chat.threadId}` : 'dm'}`;

interface ThreadDetailProps {
  chat: ChatTarget;
  /** What its row is called. */
  name: string;
  offline?: boolean;
}

/** A chat beside the list it was picked from. */
export function ThreadDetail({ chat, name, offline = false }: ThreadDetailProps) {
  const { failed, retry } = useBrokeDown(chat);
  // Here a chat has no address of its own. That of a group looks itself whether its new messages are in sight.
  useAlertsSeen(tellsOfChat(pageOf(chat)), chat.kind !== 'group' && !failed);
  const groupId = useScreenFocused() && chat.kind === 'group' ? chat.groupId : undefined;
  useScreenshotBlock(chat.communityId, groupId, 'pane');
  if (failed) return <FailedDetail name={name} onRetry={retry} />;
  return (
    <InCommunityColour theme={chat.theme}>
      <TopSafeArea style={styles.fill}>
        <Conversation chat={chat} banner={offline ? <OfflineBanner /> : null} />
      </TopSafeArea>
    </InCommunityColour>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 }, banner: { padding: 12 } });
