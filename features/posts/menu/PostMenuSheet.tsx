import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useWideKind } from '@/kit/layout/windowKind';
import { Sheet } from '@/kit/sheet/Sheet';

import { membersWrite } from '../postingRules';
import { pickReaction } from '../reactions/pickReaction';
import { mayEdit, useSilence } from '../writing/useSilence';
import { notAllowed } from './notAllowed';
import { PostMenu } from './PostMenu';
import { ReactStrip } from './ReactStrip';
import { type PostActsInput, usePostActs } from './usePostActs';

export interface PostMenuSheetProps extends PostActsInput {
  onClose: () => void;
  canQuote?: boolean;
  /** Toggles one emoji; without it the menu offers none. */
  onReact?: (message: GroupMessage, emoji: string) => void;
}

/** What can be done with one message, and the doing of it. Open while there is a message. */
export function PostMenuSheet({ onClose, canQuote, onReact, ...input }: PostMenuSheetProps) {
  const { communityId, groupId, message, onEdit } = input;
  const { postActs } = useStrings();
  const kind = useWideKind();
  const me = useMine(communityId);
  const { data: community } = useCommunity(communityId);
  const { data: groups } = useQuery(groupsQuery(communityId));
  const group = groups?.find(({ id }) => id === groupId);
  const { perform, window } = usePostActs(input);
  const isStaff = mayIn(me, 'team');
  const mayRewrite = Boolean(message?.parentId) || isStaff || !group || membersWrite(group);
  const silence = useSilence(communityId, group, isStaff);
  // A note that has its result stays as it is: only words of its own can be corrected.
  const isFixed = message?.kind === 'market_note' && message.payload?.outcome;
  const hasWords = !isFixed || Boolean(message.body);
  const isBeside = kind === 'tablet' || kind === 'web';

  const react = (on: GroupMessage) => (emoji: string) => {
    onClose();
    pickReaction(on.myReactions, emoji, (one) => onReact?.(on, one));
  };
  const strip =
    message && onReact && silence?.why !== 'suspended' ? (
      <ReactStrip mine={message.myReactions} onPick={react(message)} />
    ) : null;
  return (
    <>
      <Sheet
        open={message !== null}
        onClose={onClose}
        closeButton={false}
        wide={isBeside ? 'menu' : 'short'}
        wideWidth={isBeside ? 300 : undefined}
        title={isBeside ? undefined : message?.parentId ? postActs.commentMenu : postActs.menu}
        titleAside={isBeside ? undefined : strip}
      >
        {isBeside && strip ? <View style={styles.strip}>{strip}</View> : null}
        {message ? (
          <PostMenu
            message={message}
            isStaff={isStaff}
            canEdit={Boolean(onEdit) && !message.poll && hasWords && mayRewrite && mayEdit(silence)}
            canQuote={canQuote}
            creatorName={community?.creatorName}
            without={notAllowed(me, group, message.author)}
            onPick={(action) => {
              onClose();
              perform(action, message);
            }}
          />
        ) : null}
      </Sheet>
      {window}
    </>
  );
}

const styles = StyleSheet.create({ strip: { paddingHorizontal: 10, paddingVertical: 4 } });
