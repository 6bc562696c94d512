/*
 * Fills a window with the last day of an account for somebody who is already signed out. The date
 * and the way to close come from DeletionScheduledHost. Unlike DeletionScheduled, it has no token
 * and no request, only a button that closes.
 */
import { dayMonth } from '@/core/format/dates/dayWords';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface SignedOutScheduledProps {
  /**
   * A date as text: in planDeletion it is the platform's answer, or an ISO string worked out from
   * the days of grace when that answer was lost.
   */
  purgeAfter: string;
  onClose: () => void;
}

/** Names the last day of an account to whoever has just asked for its end. */
export function SignedOutScheduled({ purgeAfter, onClose }: SignedOutScheduledProps) {
  const { c } = useTheme();
  const { leaving } = useStrings().me;
  // This dayMonth takes its locale in an options object. The one in this folder has the same name
  // but takes the locale as a plain second argument, so swapping the import means changing the
  // call.
  const day = dayMonth(purgeAfter, { locale: useLocale() });
  return (
    <View style={[styles.page, { backgroundColor: c.canvas }]}>
      <View style={[styles.art, { backgroundColor: c.primarySoft }]}>
        <KitIcon name="timer" size={40} color={c.primaryStrong} />
      </View>
      <Text role="heading" style={[typeStyle('title'), styles.words, { color: c.ink }]}>
        {leaving.scheduledTitle}
      </Text>
      <Text style={[typeStyle('body'), styles.words, { color: c.ink2 }]}>{leaving.scheduledBody(day)}</Text>
      <View style={styles.row}>
        <Button full={false} title={leaving.close} onPress={onClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 28 },
  art: {
    width: 84,
    height: 84,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 10,
    transform: [{ rotate: '-6deg' }],
  },
  words: { textAlign: 'center', maxWidth: 380 },
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: 12 },
});
