import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ComposerField } from '../writing/ComposerField';
import { keepFocus } from '../writing/keepFocus';
import { useTypedText } from '../writing/useTypedText';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ReplyingChip } from './ReplyingChip';
import { commentDraftKey } from './unsentComments';

export interface CommentPrefill {
  text: string;
  at: number;
}

interface CommentBarProps {
  postId: string;
  /** What the platform said of the last comment. */
  note: string | null;
  replyingTo: string | null;
  onCancelReply: () => void;
  /** Puts the cursor into the field, and a text before what stands there. */
  prefill: CommentPrefill | null;
  /** Answers whether the text was taken. */
  onSend: (text: string) => boolean;
}

/** Where a comment is written. What was typed is still there when the post is opened again. */
export function CommentBar(props: CommentBarProps) {
  const { postId, note, replyingTo, onCancelReply, prefill, onSend } = props;
  const { c } = useTheme();
  const { feed, postActs } = useStrings();
  const typed = useTypedText(commentDraftKey(postId));
  const field = useRef<TextInputInstance>(null);

  const askedAt = prefill?.at;
  const fill = useEffectEvent(() => {
    if (prefill?.text) typed.set(prefill.text + typed.read().text);
    field.current?.focus();
  });
  useEffect(() => {
    if (askedAt !== undefined) fill();
  }, [askedAt]);

  const send = () => {
    if (onSend(typed.read().text)) typed.set('');
  };
  return (
    <View style={styles.bar}>
      {note ? (
        <Text role="alert" style={[typeStyle('meta'), { color: c.danger }]}>
          {note}
        </Text>
      ) : null}
      {replyingTo === null ? null : <ReplyingChip name={replyingTo} onCancel={onCancelReply} />}
      <View style={styles.row}>
        <View style={[styles.field, { backgroundColor: c.inset }]}>
          <ComposerField
            ref={field}
            typed={typed}
            placeholder={feed.comments.placeholder}
            label={feed.comments.placeholder}
            height={SIDE}
            maxHeight={120}
            onSend={send}
          />
        </View>
        <View {...keepFocus}>
          <Press
            role="button"
            accessibilityLabel={postActs.sendComment}
            accessibilityState={{ disabled: typed.isBlank }}
            disabled={typed.isBlank}
            onPress={send}
            style={[styles.send, { backgroundColor: c.primarySolid }, typed.isBlank && styles.off]}
          >
            <KitIcon name="send" size={21} color="#FFFFFF" />
          </Press>
        </View>
      </View>
    </View>
  );
}

const SIDE = 46;
const styles = StyleSheet.create({
  bar: { gap: 8, paddingTop: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  field: { flex: 1, minWidth: 0, borderRadius: SIDE / 2, paddingHorizontal: 16 },
  send: { width: SIDE, height: SIDE, borderRadius: SIDE / 2, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.55 },
});
