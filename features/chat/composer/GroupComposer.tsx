import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useMay } from '@/core/communities/useMay';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useFirstPainted } from '@/core/paint/screenPaint';
import { groupsQuery } from '@/core/queries/groups';
import { feedKey } from '@/core/queries/keys';
import { KeyboardPadded } from '@/device/window/KeyboardPadded';
import { ChatDisclaimerLine } from '@/features/posts/notices/ChatDisclaimerLine';
import { space } from '@/kit/theme/sizes';
import { toHref } from '@/shell/toHref';

import type { ComposerSubmit, SubmitAnswer } from '@/features/posts/writing/ComposerSubmit';
import { groupDraftKey } from '@/features/posts/writing/textDrafts';
import { useChatMe } from '@/features/posts/writing/useChatMe';
import { useComposerBar } from '@/kit/chat/useComposerBar';
import { Composer } from './Composer';
import type { ComposerProps } from './ComposerProps';

interface GroupComposerProps extends Pick<
  ComposerProps,
  | 'on'
  | 'placeholder'
  | 'scheduleOnOpen'
  | 'focusNonce'
  | 'attachNonce'
  | 'error'
  | 'sending'
  | 'onArrived'
  | 'onFocus'
> {
  communityId: string;
  groupId: string;
  onSubmit: (message: ComposerSubmit) => Promise<SubmitAnswer>;
  /** Opens with the form for an offer. */
  offerOnOpen?: boolean;
  /** On the same bar, above the composer. */
  children?: ReactNode;
}

const loadOffer = () => import('../offer/OfferSheet');
/** Its few labels bring the texts of every kind of post, which the chat does not wait for. */
const loadExtras = () => import('./composerExtras');
type Extras = Awaited<ReturnType<typeof loadExtras>>;
const extrasOf = (part: Extras | null, given: Parameters<Extras['composerExtras']>[0]) =>
  part?.composerExtras(given);

/** The composer at the foot of a group's chat, with the tools that this person may use there. */
export function GroupComposer({
  communityId,
  groupId,
  offerOnOpen = false,
  children,
  ...rest
}: GroupComposerProps) {
  const router = useRouter();
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const { isStaff } = useChatMe(communityId);
  const mayPin = useMay(communityId, groupId)('posts.manage');
  const { data: community } = useCommunity(communityId);
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  const { commentsEnabled = true, topicsEnabled = true } = group?.settings ?? {};
  const [isOffering, setOffering] = useState(offerOnOpen);
  const offer = useLoadedPart(isStaff && isOffering, loadOffer);
  const extras = useLoadedPart(useFirstPainted(), loadExtras);
  const isChannel = group?.type === 'broadcast';
  const tools = extrasOf(extras, {
    communityId,
    groupId,
    isStaff,
    niche: community?.niche,
    router,
    en: strings,
    onFromHub: () => setOffering(true),
  });
  const staffWords = isChannel ? strings.chatLines.scheduled.postToChannel : strings.postLines.composerStaff;
  return (
    <KeyboardPadded closed={bottom + space[3]} open={space[2]} style={[styles.bar, useComposerBar()]}>
      <View style={styles.column}>
        <ChatDisclaimerLine communityId={communityId} />
        {children}
        <Composer
          // Another group's text must not be taken for this one's.
          key={groupId}
          purpose="message"
          draftKey={groupDraftKey(groupId)}
          communityId={communityId}
          home={`/community/${communityId}/groups/${groupId}`}
          shownIn={feedKey(groupId)}
          place={group && [group.name, community?.name].filter(Boolean).join(' · ')}
          chatName={group?.name}
          placeholder={isStaff ? staffWords : undefined}
          canVoice={isStaff}
          canSilent={isStaff}
          canPin={mayPin}
          canPoll={isStaff}
          canSchedule={isStaff}
          canTopic={topicsEnabled}
          emptySchedules={isStaff && isChannel}
          groupCommentsDefault={commentsEnabled}
          onNewPoll={() => router.push(toHref(`/community/${communityId}/groups/${groupId}/poll`))}
          extras={tools}
          {...rest}
        />
      </View>
      {offer ? (
        <offer.OfferSheet
          {...{ communityId, groupId }}
          open={isOffering}
          onClose={() => setOffering(false)}
        />
      ) : null}
    </KeyboardPadded>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: space[2], paddingHorizontal: space[3] },
  column: { width: '100%', maxWidth: 760, alignSelf: 'center', gap: space[2] },
});
