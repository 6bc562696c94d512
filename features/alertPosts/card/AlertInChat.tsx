import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { openAlert } from '@/features/cards/adapters/JobPost';
import { HubFrame } from '@/features/cards/frame/HubFrame';
import { CHANNEL_PAD } from '@/features/cards/frame/pads';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { Button } from '@/kit/buttons/Button';
import { useNow } from '@/kit/useNow';

import { useAlertGo } from '../useAlertGo';
import { AlertBody, DealFootLine } from './AlertBody';

/** An alert among the posts of its group: what it says, and the way to the shop or the employer. */
export function AlertInChat({ post, communityId, place, plain, files }: PostBodyProps) {
  const { alertPosts: texts, hubLinks } = useStrings();
  const alert = alertViewOf(post, useNow());
  const go = useAlertGo(communityId, { messageId: post.id, jobAlert: alert?.jobAlert, deal: alert?.deal });
  const { jobAlert, deal, marketNote } = alert ?? {};
  const title = jobAlert?.role ?? deal?.product ?? marketNote?.instrument;
  if (!alert || !title) return plain;
  const isClosed = alert.state === 'closed';
  const disclaimer = marketNote && hubLinks.note.notAdvice;
  return (
    <>
      {files}
      <HubFrame variant={place} title={title} onOpen={() => openAlert(communityId, post.id)}>
        <View style={[styles.card, place === 'channel' && styles.channel, isClosed && styles.closed]}>
          <AlertBody alert={{ ...alert, disclaimer }} creator="" text={alert.body} />
          {isClosed || marketNote ? null : (
            <Button
              small
              icon="external-link"
              iconAfter
              title={deal ? texts.getDeal : texts.apply}
              loading={go.isPending}
              onPress={go.mutate}
            />
          )}
          <DealFootLine alert={alert} creator={alert.author.name} />
        </View>
      </HubFrame>
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, gap: 12 },
  channel: { paddingHorizontal: CHANNEL_PAD },
  closed: { opacity: 0.7 },
});
