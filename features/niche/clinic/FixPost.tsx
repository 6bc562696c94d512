/*
 * Shows a fix as a label with its author, the prompt in a box that can be selected, and the
 * actions of `FixCard`. The payload is first read into a `FixPayload`; if that fails, the post's
 * plain form is shown instead.
 */
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import type { FixPayload } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { FixCard } from './FixCard';

/**
 * The prompt alone decides whether there is a fix. The other fields may be missing and become
 * null, in which case the card leaves out the reason or the mark.
 */
function fixOf({ payload }: GroupMessage): FixPayload | null {
  const fields = fieldsOf(payload);
  const told = (name: keyof FixPayload) => textOf(fields[name]) ?? null;
  const prompt = told('prompt');
  return prompt
    ? { type: 'fix', prompt, why: told('why'), forMessageId: told('forMessageId'), fixedAt: told('fixedAt') }
    : null;
}

/**
 * An empty display name falls back to the alias, which is why this uses `||` and not `??`.
 */
function FixLabel({ post: { author } }: { post: GroupMessage }) {
  const { c } = useTheme();
  const { tryThisBy } = useStrings().nicheB.p25;
  return (
    <Text style={[styles.label, { color: c.primaryStrong }]}>
      {tryThisBy(author.displayName || author.alias)}
    </Text>
  );
}

/** A prompt to try, in answer to somebody's post. */
export function FixPost({ post, communityId, plain }: PostBodyProps) {
  const { c } = useTheme();
  const fix = fixOf(post);
  // Without a prompt there is nothing to copy or try.
  if (!fix) return plain;
  // The key makes a new card when the mark in the payload changes, say from null to a time, so
  // that its local state starts from the new value.
  return (
    <View style={styles.post}>
      <FixLabel post={post} />
      <View style={[styles.prompt, { backgroundColor: c.inset }]}>
        <Text selectable>{fix.prompt}</Text>
      </View>
      <FixCard key={fix.fixedAt} {...{ post, fix, communityId }} />
    </View>
  );
}

const styles = StyleSheet.create({
  post: { gap: 10 },
  label: { ...typeStyle('meta'), fontFamily: font.rn.bold },
  prompt: { padding: 12, borderRadius: radius.inner },
});
