/*
 * Offers the actions on a fix: copying its prompt, unfolding why it works, and marking that it
 * solved the problem. Only the writer of the post that the fix answers gets the button for the
 * mark; others just see the mark once it is set. The mark lives in local state that starts from
 * the payload, changes with the server's answer, and is followed by a refresh of the group's
 * cached queries.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import type { FixPayload } from '@/contract/structuredPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useAsked } from './useAsked';

/**
 * One path for both directions: PUT sets the mark and DELETE takes it away.
 */
const FIXED = '/v1/communities/{communityId}/groups/{groupId}/posts/{messageId}/fixed';
const MINI = { variant: 'mini', full: false, on: 'card' } as const;

interface FixCardProps {
  post: GroupMessage;
  /**
   * Already checked by the parent, so the prompt is there; the reason and the mark may be null.
   */
  fix: FixPayload;
  communityId: string;
}

/** What can be done with a fix. It keeps the mark that it began with: key it by the post's `fixedAt`. */
export function FixCard({ post, fix, communityId }: FixCardProps) {
  const { c } = useTheme();
  const client = useQueryClient();
  const words = useStrings().nicheB.p25;
  // The initial value is read only on mounting. A later `fix.fixedAt` would be ignored if the
  // parent did not change the key.
  const [fixedAt, setFixedAt] = useState(fix.fixedAt ?? null);
  const [showWhy, setShowWhy] = useState(false);
  // Until the asked post is in the cache, `mine` is false and `name` is null, so even its writer
  // has no button yet.
  const { mine, name } = useAsked(post.groupId, fix.forMessageId);
  const params = { path: { communityId, groupId: post.groupId, messageId: post.id } };
  const mark = useMutation({
    mutationFn: (works: boolean) =>
      works ? answerOf(api.PUT(FIXED, { params })) : answerOf(api.DELETE(FIXED, { params })),
    // The answer shows at once in this card. The refresh then reaches the queries whose key starts
    // with this group, so lists and pages that hold the post catch up too.
    onSuccess: (answer) => {
      setFixedAt(answer.fixedAt);
      void client.invalidateQueries({ queryKey: ['groups', post.groupId] });
    },
    onError: (error) => showToast(error, { tone: 'failed', bottom: 150 }),
  });
  // Copying can fail without throwing, so its result decides which toast appears.
  const copy = async () => {
    if (await copyText(fix.prompt)) showToast(words.copied, { icon: 'check', bottom: 150 });
    else showToast(words.notCopied, { tone: 'failed', bottom: 150 });
  };
  // The second row depends on two facts. An unmarked fix shows its reader nothing there, but shows
  // the asker a hint and the button to mark it. Once marked, everybody sees the pill, and the
  // asker's button now takes the mark back. Without a known name the pill speaks of the asker in
  // general words.
  return (
    <>
      <View style={styles.row}>
        <Button {...MINI} kitIcon="file" title={words.copy} onPress={() => void copy()} />
        {fix.why ? (
          <Button
            {...MINI}
            title={words.whyItWorks}
            aria-expanded={showWhy}
            onPress={() => setShowWhy(!showWhy)}
          />
        ) : null}
      </View>
      {showWhy && fix.why ? <Text variant="m">{fix.why}</Text> : null}
      {fixedAt || mine ? (
        <View style={styles.row}>
          {fixedAt ? (
            <View style={[styles.pill, { backgroundColor: c.mint.tint }]}>
              <KitIcon name="check" size={14} color={c.mint.ink} />
              <Text style={[styles.marked, { color: c.mint.ink }]}>
                {name ? words.markedBy(name) : words.markedByAsker}{' '}
                <Text style={[styles.marked, { color: c.mint.ink, fontFamily: font.rn.bold }]}>
                  {words.fixed}
                </Text>
              </Text>
            </View>
          ) : (
            <Text variant="m" style={styles.hint}>
              {words.markHint}
            </Text>
          )}
          {mine ? (
            <Button
              {...MINI}
              miniTone={fixedAt ? undefined : 'p'}
              title={fixedAt ? words.notFixed : words.markFixed}
              loading={mark.isPending}
              onPress={() => mark.mutate(!fixedAt)}
            />
          ) : null}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 15,
    flexShrink: 1,
  },
  marked: { ...typeStyle('meta'), flexShrink: 1 },
  hint: { flex: 1 },
});
