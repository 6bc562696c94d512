/*
 * Draws one pressable line for the first waiting request of a community, with the member's name,
 * the time waited and how many more wait. WaitingLine reads the list from useWaiting and mounts
 * Line only when it has an entry, so the per-second clock inside Line does not run for an empty
 * list. A press opens that session.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { ConsultSession } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { consultHref } from '../consultHrefs';
import { clock } from '../consultTimes';
import { firstName } from '../consultWords';
import { useWaiting } from './useWaiting';

/** Who waits while somebody of the team is in another chat, with the way to them. */
export function WaitingLine({ communityId }: { communityId: string }) {
  const waiting = useWaiting(communityId);
  // The first entry gets the line and the rest become a number: with three waiting, `more` is 2,
  // with one it is 0.
  return waiting[0] ? <Line {...{ communityId }} first={waiting[0]} more={waiting.length - 1} /> : null;
}

function Line({ communityId, first, more }: { communityId: string; first: ConsultSession; more: number }) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  // Both times are in milliseconds, so the difference is divided by 1000 before clock formats it:
  // a request made 95,000 ms ago is passed as 95.
  const waited = clock((useNow(1000) - Date.parse(first.createdAt)) / 1000);
  const name = firstName(first.member.name ?? first.member.alias);
  return (
    <Press
      role="button"
      feel="wide"
      onPress={() => router.push(consultHref(communityId, first.id))}
      style={[styles.line, { backgroundColor: c.sheet }]}
    >
      <View style={[styles.dot, { backgroundColor: c.red.ink }]} />
      <Text numberOfLines={1} style={[typeStyle('meta'), styles.words, { color: c.ink }]}>
        {words.isWaiting(name, waited, more)}
      </Text>
      <KitIcon name="chev" size={18} color={c.meta} />
    </Press>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  words: { flex: 1, minWidth: 0, fontVariant: ['tabular-nums'] },
});
