/*
 * Draws one waiting member with photo, name and a line on how long they have waited, plus the time
 * left on a paid message. useAgo turns the last message's time into words and is used apart from
 * the line as well. Both take the present from useNow.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InboxThreadItem } from '@/contract/directMessage';
import { useStrings } from '@/core/locale/useStrings';
import { memberNameOf } from '@/core/queries/inbox';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { timeLeft } from '../list/timeLeft';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** Gives the function that tells how long somebody has waited. */
export function useAgo() {
  const { aiReply } = useStrings();
  const now = useNow();
  return ({ lastMessageAt }: InboxThreadItem) => {
    // Milliseconds between the last message and now, which can come out negative if the device
    // clock runs behind.
    const since = now - Date.parse(lastMessageAt);
    // Anything under a minute, negative values too, is raised to 1: 20 seconds floors to 0 and
    // reads as 1 minute.
    if (since < HOUR_MS) return aiReply.agoMin(Math.max(1, Math.floor(since / MINUTE_MS)));
    // Whole units are floored, so 23 hours 50 minutes gives 23 hours and 49 hours gives 2 days.
    return since < DAY_MS
      ? aiReply.agoH(Math.floor(since / HOUR_MS))
      : aiReply.agoD(Math.floor(since / DAY_MS));
  };
}

interface PersonLineProps {
  entry: InboxThreadItem;
  short?: boolean;
  /** At the end of the line. */
  children?: ReactNode;
}

/** Who waits, and since when. */
export function PersonLine({ entry, short = false, children }: PersonLineProps) {
  const { aiReply, homeChats } = useStrings();
  const now = useNow();
  const ago = useAgo()(entry);
  // Without an open priority message the line uses the plain member wording and has no credits to
  // name.
  const paid = entry.openPriority;
  // The short form leaves out the countdown, and further down the credits spent too.
  const left = short
    ? null
    : timeLeft(paid?.replyWindowEndsAt, now, { ...homeChats, hoursLeft: aiReply.hoursLeft });
  return (
    <View style={styles.line}>
      <PersonPhoto name={memberNameOf(entry)} uri={publicAssetUrl(entry.member.avatarKey)} size={40} />
      <View style={styles.words}>
        <Text variant="h" numberOfLines={1}>
          {memberNameOf(entry)}
        </Text>
        <Text variant="m" numberOfLines={1}>
          {!paid
            ? aiReply.whoMember(ago)
            : short
              ? aiReply.whoPriorityShort(ago)
              : aiReply.whoPriority(paid.creditsSpent, ago)}
        </Text>
      </View>
      {left ? <Tag tone="gold" label={left.text} /> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
});
