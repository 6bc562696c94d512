/*
 * Draws the card of one day in a challenge, with a progress bar if the challenge has a set length.
 * ChallengeBody reads the post's payload and decides where the button leads; ChallengeDayBody only
 * lays out the values it is given and calls onOpen.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { numberOf, textOf } from '@/core/posts/payloadFields';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { Button } from '@/kit/buttons/Button';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardTitle, PostBody } from '@/kit/cards/nicheCard';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { hubPlaceHref } from '@/shell/niche/hubPlaceHref';
import { toHref } from '@/shell/toHref';

const MOST_SEGMENTS = 60;

interface ChallengeDayBodyProps {
  /** `days` is 0 or missing for a challenge without a set length. */
  ch: { day: number; days?: number; title: string };
  onOpen: () => void;
}

export function ChallengeDayBody({ ch: { day, days = 0, title }, onOpen }: ChallengeDayBodyProps) {
  const { c } = useTheme();
  const { alertPosts, growth } = useStrings();
  const words = alertPosts.anatomy;
  // Kept between 0 and the length: day 12 of 10 shows as 10, and day -1 as 0. Without a length
  // only the lower bound holds.
  const shown = Math.max(0, days > 0 ? Math.min(day, days) : day);
  // A title such as "Day 12" would only repeat the day line, so it is dropped and the label falls
  // back on the general word.
  const name = /^day\s*\d+$/i.test(title.trim()) ? '' : title;
  const dayLine = days > 0 ? words.dayOf(shown, days) : null;
  // Null before the first day or without a length. The title then becomes the headline and the bar
  // is left out; for day 5 of 90 the headline is the day line and the title moves up to the label.
  const counted = shown > 0 ? dayLine : null;
  return (
    <>
      <CardLabel
        icon="flag"
        text={(shown > 0 && name) || words.challenge}
        extra={days > 0 ? words.days(days) : null}
      />
      <CardTitle text={counted ?? title} />
      <PostBody repeats={[dayLine, title]} />
      {counted ? (
        <View style={styles.progress}>
          <View role="progressbar" aria-label={counted} style={styles.bar}>
            {Array.from({ length: Math.min(days, MOST_SEGMENTS) }, (_, at) => (
              <View
                key={at}
                style={[styles.segment, { backgroundColor: at < shown ? c.primary : c.track }]}
              />
            ))}
          </View>
          {days > shown ? (
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.daysLeft(days - shown)}</Text>
          ) : null}
        </View>
      ) : null}
      <CardActions>
        <Button variant="mini" miniTone="p" full={false} title={growth.post.openChallenge} onPress={onOpen} />
      </CardActions>
    </>
  );
}

export function ChallengeBody({ post: { payload, groupId }, communityId: id, plain, files }: PostBodyProps) {
  const router = useRouter();
  const [day, challengeId] = [numberOf(payload?.day), textOf(payload?.challengeId)];
  // Compared with undefined because day 0 is a valid day with a card of its own.
  if (day === undefined) return plain;
  // With an id the button opens that very challenge, otherwise the community's list of challenges.
  function open() {
    if (challengeId)
      return router.push({
        pathname: '/(app)/community/[id]/groups/[groupId]/challenges/[challengeId]',
        params: { id, groupId, challengeId },
      });
    // The list of challenges is that of the current community.
    useCurrentCommunity.getState().set(id);
    // Reached only without a challengeId, and after the current community is set, so that the list
    // opens on the right one.
    return router.push(toHref(`${hubPlaceHref('challenges', id)}?communityId=${id}`));
  }
  // A missing length stays undefined here and becomes 0 through the default in ChallengeDayBody.
  const ch = { day, days: numberOf(payload?.days), title: textOf(payload?.title) ?? '' };
  return (
    <>
      {files}
      <ChallengeDayBody ch={ch} onOpen={open} />
    </>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 6 },
  bar: { flexDirection: 'row', gap: 3 },
  segment: { flex: 1, height: 6, borderRadius: 3 },
});
