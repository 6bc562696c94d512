/*
 * Draws the card for a challenge's current day, plus a component that draws nothing. The card goes
 * down from the day count through the template's title, body and prompt to the bar the caller
 * supplies, then the screenshot button and a closing line with a link to the posts. It keeps no
 * state: whether a post is under way, and what a press does, come in through the props. Whether
 * the member is done today comes from the challenge itself, and changes the wording in two places.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

/** Keeps the places bar where members browse. */
export function AiChrome() {
  // A hook can't be called conditionally, but a component can be mounted conditionally. Wrapping
  // the call lets a parent choose when it applies, and it ends when this unmounts.
  useKeepTabBar('index');
  return null;
}

interface AiChallengeTopProps {
  challenge: Challenge;
  /** The days. */
  bar: ReactNode;
  /**
   * Left out, there is no button at all, rather than a disabled one.
   */
  onPostScreenshot?: () => void;
  /**
   * Shows on the screenshot button, so it has no effect without onPostScreenshot.
   */
  posting: boolean;
  /**
   * The link's visible text, worded by the caller.
   */
  seePosts: string;
  onSeePosts: () => void;
}

/** Today's prompt, and the picture that shows what came of it. */
export function AiChallengeTop(props: AiChallengeTopProps) {
  const { challenge, bar, onPostScreenshot, posting, seePosts, onSeePosts } = props;
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  // A day may have no template. The heading then falls back to the challenge's title, but through
  // ??, so an empty template title would stay empty. Body and prompt are tested for truth instead,
  // so an empty one leaves no blank block behind.
  const { today, days, title, todayTemplate, me, participants } = challenge;
  return (
    <Card style={styles.card}>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.dayOf(today, days)}</Text>
      <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
        {todayTemplate?.title ?? title}
      </Text>
      {todayTemplate?.body ? (
        <Text style={[typeStyle('body'), { color: c.ink2 }]}>{todayTemplate.body}</Text>
      ) : null}
      {todayTemplate?.prompt ? (
        <View style={[styles.prompt, { backgroundColor: c.inset }]}>
          <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{words.prompt}</Text>
          <Text selectable style={[typeStyle('body'), { color: c.ink }]}>
            {todayTemplate.prompt}
          </Text>
        </View>
      ) : null}
      {bar}
      {onPostScreenshot ? (
        <Button
          send
          variant="secondary"
          kitIcon="image"
          title={me.doneToday ? words.anotherScreenshot : words.postScreenshot}
          loading={posting}
          onPress={onPostScreenshot}
        />
      ) : null}
      <View style={styles.foot}>
        <Text style={[typeStyle('meta'), { color: me.doneToday ? c.mint.ink : c.meta }]}>
          {me.doneToday ? words.done : words.takingPart(participants)}
        </Text>
        <Press role="link" hitSlop={10} onPress={onSeePosts}>
          <Text style={[typeStyle('meta'), { color: c.primaryStrong }]}>{seePosts}</Text>
        </Press>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  prompt: { gap: 4, padding: 14, borderRadius: 14 },
  foot: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});
