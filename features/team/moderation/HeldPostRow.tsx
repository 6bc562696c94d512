/*
 * Draws one held post as a card with its sender, the time and reason of the hold, the post itself
 * and the buttons to decide on it. It keeps no state and sends nothing: decisions go up through
 * onReview and onMute. The message and the member may both be missing, and the card is still drawn
 * without them.
 */
import { StyleSheet, View } from 'react-native';

import type { HeldItem, ReviewOutcome } from '@/contract/moderation';
import { useDay } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { PostAsSent } from '@/features/posts/card/PostAsSent';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { namesOf, whyHeld } from './heldWords';

interface HeldPostRowProps {
  post: HeldItem;
  /**
   * Gets the outcome alone; the caller has to know which post it belongs to, as HeldPosts does by
   * binding it for each row.
   */
  onReview: (outcome: ReviewOutcome) => void;
  /** Left out for those who may not mute. */
  onMute?: (membershipId: string, name: string) => void;
}

export function HeldPostRow({ post: { decision, message, member }, onReview, onMute }: HeldPostRowProps) {
  const { community, modq } = useStrings();
  const words = community.groupPage;
  // `name` heads the card, while `short` goes on the mute button and on to the dialog through
  // onMute. Without a member `name` is an empty string.
  const { name, short } = namesOf(member);
  // Taken from the decision and not from the member, so muting still works when the member's
  // details are missing. Without an id there is nobody to mute, and the button is left out.
  const { membershipId } = decision;
  // Passed to chatTime along with the time of the message or, where there is no message, that of
  // the decision.
  const now = useDay();
  return (
    <Card role="article" style={styles.card}>
      <View style={styles.head}>
        <PersonPhoto name={name} />
        <View style={styles.who}>
          <Text variant="rowTitle" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {words.heldWhy(
              chatTime(message?.createdAt ?? decision.createdAt, undefined, now),
              whyHeld(decision, modq.plainWhy),
            )}
          </Text>
        </View>
      </View>
      <PostAsSent post={message}>
        {message?.body ? <Text variant="body">{message.body}</Text> : null}
      </PostAsSent>
      <View style={styles.buttons}>
        <Button variant="mini" miniTone="p" title={words.approve} onPress={() => onReview('approve')} />
        <Button variant="mini" miniTone="d" title={words.remove} onPress={() => onReview('remove')} />
        {membershipId && onMute ? (
          <Button
            variant="mini"
            miniTone="n"
            title={words.mute(short)}
            onPress={() => onMute(membershipId, short)}
          />
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  who: { flex: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
