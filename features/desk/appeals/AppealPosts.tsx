/*
 * Draws an appeal as a post with the member's plea, the hours left and two answer buttons. Both
 * exported variants fill the same private `Frame`: one shows what was decided, the other what the
 * automatic check said. Frame adds the time line and lays the buttons out side by side. Nothing
 * here keeps state or sends requests; presses go straight to the callbacks from the props.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { PostWho } from '@/features/moderation/member/PostWho';
import { PostAsSent } from '@/features/posts/card/PostAsSent';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Post } from '@/kit/cards/Post';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface AppealPostProps {
  name: string;
  /** What the member asks about, and since when. */
  appealed: string;
  /** The post that it is about, if any. */
  body?: string | null;
  /** What stands beside its words. */
  post?: ComponentProps<typeof PostAsSent>['post'];
  /**
   * The text after the "decided" label. AppealsLane passes the reason, or the name of the action
   * when the reason is empty.
   */
  decision: string;
  text: string;
  hoursLeft: number;
  /**
   * The part of the answer time that remains, from 0 to 1: with 12 of 48 hours left it is 0.25.
   */
  shareLeft: number;
  onKeep: () => void;
  onReverse: () => void;
}

/** Somebody asks for another look at what the team or a rule decided. */
export function AppealPost(props: AppealPostProps) {
  const words = useStrings().manageTab.held;
  const { appealed, body, post, decision, onKeep, onReverse } = props;
  // The spread carries `name`, `text`, `hoursLeft` and `shareLeft` into Frame. `meta` and
  // `buttons` must stay after it so that they win over anything spread.
  return (
    <Frame
      {...props}
      meta={appealed}
      buttons={[
        { title: words.keepIt, onPress: onKeep },
        { title: words.reverse, onPress: onReverse },
      ]}
    >
      <PostAsSent post={post}>{body ? <Text variant="body">{body}</Text> : null}</PostAsSent>
      <Line label={words.decided} text={decision} />
    </Frame>
  );
}

/**
 * `shareLeft` is not picked, so this variant has no progress bar. Its props are spread into Frame,
 * so a caller that spreads a wider object with `shareLeft` in it would bring the bar back.
 */
interface AiAppealPostProps extends Pick<
  AppealPostProps,
  'name' | 'body' | 'post' | 'text' | 'hoursLeft' | 'onKeep'
> {
  meta: string;
  aiSaid: string;
  onPublish: () => void;
}

/** Somebody asks for another look at a post that the automatic check held. */
export function AiAppealPost(props: AiAppealPostProps) {
  const { c } = useTheme();
  const words = useStrings().manageTab.held;
  const { body, post, aiSaid, onKeep, onPublish } = props;
  return (
    <Frame
      {...props}
      buttons={[
        { title: words.keepIt, onPress: onKeep },
        { title: words.publish, onPress: onPublish },
      ]}
    >
      <PostAsSent post={post}>{body ? <Text variant="body">{body}</Text> : null}</PostAsSent>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{aiSaid}</Text>
    </Frame>
  );
}

const Line = ({ label, text }: { label: string; text: string }) => (
  <Text style={[typeStyle('meta'), { color: useTheme().c.meta }]}>{`${label}: ${text}`}</Text>
);

interface FrameProps {
  name: string;
  meta: string;
  text: string;
  hoursLeft: number;
  /**
   * Undefined hides the bar; 0 still draws an empty one, which is why Frame compares with
   * undefined instead of testing for truth.
   */
  shareLeft?: number;
  /**
   * Order matters: the first button is drawn as secondary and later ones as primary. Titles double
   * as React keys, so they must differ within one card.
   */
  buttons: readonly { title: string; onPress: () => void }[];
  children: ReactNode;
}

function Frame({ name, meta, text, hoursLeft, shareLeft, buttons, children }: FrameProps) {
  const { c } = useTheme();
  const words = useStrings().manageTab.held;
  // Serves as the visible line and as the bar's accessibility label, so both say the same.
  const left = `${words.hoursLeft(hoursLeft)} · ${words.thenPlatform}`;
  return (
    <Card kind="bare" role="article">
      <Post who={<PostWho name={name} meta={meta} />}>
        {children}
        <View style={[styles.words, { backgroundColor: c.inset }]}>
          <Text variant="body">{text}</Text>
        </View>
        <View style={styles.time}>
          {shareLeft === undefined ? null : (
            <ProgressBar value={shareLeft} tone="gold" accessibilityLabel={left} />
          )}
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{left}</Text>
        </View>
        <View style={styles.buttons}>
          {buttons.map(({ title, onPress }, at) => (
            <View key={title} style={styles.half}>
              <Button
                small
                variant={at ? 'primary' : 'secondary'}
                title={title}
                accessibilityLabel={`${title}, ${name}`}
                onPress={onPress}
              />
            </View>
          ))}
        </View>
      </Post>
    </Card>
  );
}

const styles = StyleSheet.create({
  words: { padding: 14, borderRadius: radius.inner, borderCurve: 'continuous' },
  time: { gap: 6 },
  buttons: { flexDirection: 'row', gap: 8 },
  half: { flex: 1, minWidth: 0 },
});
