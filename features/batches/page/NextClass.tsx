import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { BatchDetail, BatchSession } from '@/contract/batches';
import { ApiError } from '@/core/api/ApiError';
import { openMeeting } from '@/core/api/openMeeting';
import { useErrorText } from '@/core/api/useErrorText';
import { hasEnded } from '@/core/format/batchEnd';
import { inIndia } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Note } from '@/kit/cards/Note';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { daysUntil, scheduleLabel } from '../batchLabels';
import { doorsTime, sessionTime } from '../dateWords';
import { useOpenSession } from '../batchWrites';
import { saveClassToCalendar } from '../saveClassToCalendar';
import { useTeacher } from '../useTeacher';
import { isClear, isInPlace } from './places';

interface NextClassProps {
  communityId: string;
  batch: BatchDetail;
  session: BatchSession | null | undefined;
  /** There is something to watch again. */
  hasReplay: boolean;
}

/** Opens a class: its live session, or the page at which it meets. */
export function useEnterClass(communityId: string, batchId: string, title: string) {
  const router = useRouter();
  const explain = useErrorText();
  const { ok, session } = useStrings().batches;
  const { noLink } = session;
  const open = useOpenSession(communityId, batchId);
  function enter({ id, delivery, meetingUrl }: BatchSession) {
    const refuse = (error: Error) => showAlert(title, explain(error), [{ text: ok }]);
    /** The call that marks who came also names the link as it is now. */
    async function askNow() {
      try {
        return (await open.mutateAsync(id)).meetingUrl;
      } catch (error) {
        if (!(error instanceof ApiError && error.status >= 400 && error.status < 500)) return null;
        refuse(error);
        return false;
      }
    }
    if (delivery === 'link' && meetingUrl) return void openMeeting(meetingUrl, askNow);
    return open.mutate(id, {
      onSuccess({ liveSessionId, meetingUrl: url }) {
        if (liveSessionId) router.push(toHref(`/community/${communityId}/live/${liveSessionId}`));
        else if (url) void openInBrowser(url);
        else if (delivery === 'link') showAlert(title, noLink, [{ text: ok }]);
      },
      onError: refuse,
    });
  }
  return { enter, busy: open.isPending };
}

/** Gives where a class is held, and from when the reader can come in. */
export function useClassWords(batch: BatchDetail, now: number) {
  const strings = useStrings();
  const words = strings.batches;
  const lang = useLocale();
  const teacher = useTeacher();
  const mayEnter = batch.canManage || isInPlace(batch);
  const isClearNow = batch.canManage || isClear(batch, now);
  return (session: BatchSession) => {
    const { startsAt, endsAt, location, delivery, meetingUrl, canJoin, isTryOut } = session;
    const isLive = Date.parse(startsAt) <= now && now <= Date.parse(endsAt);
    const opens = doorsTime(session, strings, lang);
    const where = { phone: words.byPhone(teacher), live: words.onLive, link: null }[delivery];
    // The coach calls for a class by phone, and a room has a door: neither is opened here.
    const opensHere = delivery === 'live' || (delivery === 'link' && (!location || meetingUrl !== null));
    const isLinkMissing = delivery === 'link' && !location && !meetingUrl;
    const opening = isLinkMissing ? words.session.noLink : opensHere && words.joinOpens(opens);
    const way = isClearNow || isTryOut ? !isLive && opening : words.heroPayFirst;
    return {
      isLive,
      facts: [location ? words.atPlace(location) : where, mayEnter && !canJoin && way]
        .filter(Boolean)
        .join(' · '),
    };
  };
}

/** The next class of a batch, with the way into it. */
export function NextClass({ communityId, batch, session, hasReplay }: NextClassProps) {
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const words = strings.batches;
  const lang = useLocale();
  const explain = useErrorText();
  const now = useNow();
  const wordsFor = useClassWords(batch, now);
  const { enter, busy } = useEnterClass(communityId, batch.id, words.join);
  const calendar = useMutation({
    mutationFn: (sessionId: string) => saveClassToCalendar(communityId, batch.id, sessionId, batch.name),
    onError: (error) => showAlert(words.addToCalendar, explain(error), [{ text: words.ok }]),
  });
  if (!session) {
    const hours = inIndia(scheduleLabel(batch.schedule, strings, lang), strings);
    const text = [hours, hasEnded(batch, now) ? strings.offers.ended : words.noClasses]
      .filter(Boolean)
      .join(' · ');
    return <Note icon="calendar" tone="meta" text={text} />;
  }
  const { startsAt, delivery, canJoin, topic } = session;
  const mayEnter = batch.canManage || isInPlace(batch);
  const { isLive, facts: meta } = wordsFor(session);
  const when = isLive ? words.liveNow : words.inDays(daysUntil(startsAt, now));
  const white = { color: '#FFFFFF' };
  return (
    <View style={styles.hero}>
      <Grad colors={c.gradient} radius={22} />
      <Text style={[typeStyle('kick'), styles.tag]}>{`${words.nextClass} · ${when}`.toUpperCase()}</Text>
      <Text role="heading" style={[typeStyle('title'), white]}>
        {[sessionTime(session, strings, lang), topic].filter(Boolean).join('\n')}
      </Text>
      {meta ? <Text style={[typeStyle('meta'), styles.tag]}>{meta}</Text> : null}
      <View style={styles.buttons}>
        <HeroButton
          solid
          icon="calendar"
          title={words.addToCalendar}
          busy={calendar.isPending}
          onPress={() => calendar.mutate(session.id)}
        />
        {mayEnter && canJoin ? (
          <HeroButton
            icon={delivery === 'live' ? 'radio' : 'video'}
            title={delivery === 'live' ? words.joinLive : words.join}
            busy={busy}
            onPress={() => enter(session)}
          />
        ) : mayEnter && hasReplay ? (
          <HeroButton
            title={words.replays}
            onPress={() => router.push(toHref(`/community/${communityId}/batches/${batch.id}/replays`))}
          />
        ) : null}
      </View>
    </View>
  );
}

interface HeroButtonProps {
  title: string;
  icon?: IconName;
  solid?: boolean;
  busy?: boolean;
  onPress: () => void;
}

function HeroButton({ title, icon, solid = false, busy = false, onPress }: HeroButtonProps) {
  const { c, isDark } = useTheme();
  const ink = solid ? (isDark ? c.primary : (c.gradient[2] ?? c.primary)) : '#FFFFFF';
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="button"
      aria-label={title}
      accessibilityState={{ busy }}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: solid ? c.sheet : 'rgba(255,255,255,0.2)' },
        (pressed || busy) && { opacity: 0.8 },
      ]}
    >
      {icon ? <Icon name={icon} size={16} color={ink} /> : null}
      <Text numberOfLines={1} style={[styles.word, { color: ink }]}>
        {title}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  hero: { padding: 18, gap: 8, borderRadius: 22, borderCurve: 'continuous', overflow: 'hidden' },
  tag: { color: 'rgba(255,255,255,0.88)' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  word: { fontFamily: font.rn.bold, fontSize: 14.5, lineHeight: 19, flexShrink: 1 },
});
