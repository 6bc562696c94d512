/*
 * Shows a creator one waiting member with a clock that counts up each second, and opens that chat
 * on a press. The requests come from a hook, while the clock is local state driven by an interval
 * that runs only as long as somebody waits. Only the first request is named; the others are told
 * as a number. Without a request or a current community nothing is drawn.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { platformTime } from '@/core/clock/platformTime';
import { useChosen } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Press } from '@/kit/press/Press';
import { FitText } from '@/kit/text/FitText';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { consultHref } from '../consultHrefs';
import { clock } from '../consultTimes';
import { useIncomingConsults } from './useIncomingConsults';

/** Who waits for a chat in the community that the tabs show, with the way to them. */
export function IncomingConsultBanner() {
  const { c } = useTheme();
  const router = useRouter();
  const { home } = useStrings();
  const { current } = useChosen();
  const requests = useIncomingConsults();
  const [first] = requests;
  // The function itself is passed, so it runs for the first render only; after that the interval
  // moves the time on.
  const [now, setNow] = useState(platformTime);
  const firstId = first?.id;
  // Bound to the id rather than the request, so a refetch that brings the same member in a new
  // object doesn't restart the timer. It starts anew when another member comes first and is
  // cleared when nobody waits or the banner goes.
  useEffect(() => {
    if (!firstId) return undefined;
    const timer = setInterval(() => setNow(platformTime()), 1000);
    return () => clearInterval(timer);
  }, [firstId]);
  // Stands after the hooks, which React needs to run in the same order on every render.
  if (!first || !current) return null;

  const name = first.member.name ?? first.member.alias;
  // After a quiet spell "now" is still that of the last tick, so a new request can seem to come
  // from the future; the wait is then held at 0:00. A wait of 67.9 seconds reads 1:07.
  const waited = clock(Math.max(0, (now - Date.parse(first.createdAt)) / 1000));
  const open = () => router.push(consultHref(current.id, first.id));
  // The press area fills the card and lies under the rest, which lets touches through, so a tap on
  // the words opens the chat just as the button does. Only the name is in the live region, or
  // screen readers might speak the clock every second. With three waiting, the line tells of two
  // more.
  return (
    <View
      style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.toast, borderColor: c.hairline }]}
    >
      <Press
        role="button"
        feel="wide"
        aria-label={home.consultIncoming(name)}
        onPress={open}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.dot, { backgroundColor: c.red.ink }]} />
      <View style={styles.through}>
        <CreatorAvatar name={name} size={40} />
      </View>
      <View style={styles.words}>
        <View aria-live="polite">
          <FitText style={[typeStyle('row'), { color: c.ink }]}>{home.consultIncoming(name)}</FitText>
        </View>
        <Text style={[typeStyle('meta'), styles.digits, { color: c.meta }]}>
          {requests.length > 1
            ? home.consultWaitingMore(waited, requests.length - 1)
            : home.consultWaiting(waited)}
        </Text>
      </View>
      <Button small full={false} title={home.consultPickUp} onPress={open} />
    </View>
  );
}

/**
 * Digits of equal width keep the line from shifting as the seconds change. The dot, photo and
 * words must keep pointerEvents off, or they would catch taps meant for the press area below them.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderCurve: 'continuous',
    borderWidth: 1,
  },
  dot: { width: 8, height: 8, borderRadius: 4, pointerEvents: 'none' },
  through: { pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  digits: { fontVariant: ['tabular-nums'] },
});
