/*
 * Shows a note with a button that leads to verification, and renders nothing unless selling is
 * blocked and the caller lets it show.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useSellBlocked } from '@/features/selling/sellGate';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

/** Tells a creator who may not sell yet what to do first. */
export function VerifyFirstNote({ show = true }: { show?: boolean }) {
  const { c } = useTheme();
  const router = useRouter();
  const { canSell } = useStrings();
  const isBlocked = useSellBlocked();
  // Stands below all the hooks, since React needs the same hooks to run on every render.
  if (!isBlocked || !show) return null;
  return (
    <Note icon="shield" tone="gold" title={canSell.noteTitle}>
      <View style={{ gap: 8, alignItems: 'flex-start' }}>
        <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{canSell.noteText}</Text>
        <Button
          variant="mini"
          accent
          full={false}
          icon="shield"
          title={canSell.verifyNow}
          onPress={() => router.push(toHref('/verification'))}
        />
      </View>
    </Note>
  );
}
