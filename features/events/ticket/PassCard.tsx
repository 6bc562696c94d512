import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { QrCode } from '@/media/QrCode';

import { whenWords } from '../calls/callWords';
import { useFullBrightness } from './useFullBrightness';

function DoorCode({ code }: { code: string }) {
  const words = useStrings().events.ticket;
  useFullBrightness(useScreenFocused());
  return (
    <View style={styles.door}>
      <View role="img" aria-label={words.atTheDoor} style={styles.paper}>
        <QrCode value={code} size={196} />
      </View>
      <Text variant="subheading" selectable style={styles.code}>
        {code}
      </Text>
      <Text variant="m">{words.atTheDoor}</Text>
    </View>
  );
}

interface PassCardProps {
  title: string;
  startsAt: string;
  tag?: ReactNode;
  /** Only while it opens a door. */
  code?: string | null;
  children?: ReactNode;
}

export function PassCard({ title, startsAt, tag, code, children }: PassCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        {tag ? <View>{tag}</View> : null}
        <Text variant="heading" style={styles.centred}>
          {title}
        </Text>
        <Text variant="m" style={styles.centred}>
          {whenWords(startsAt, strings)}
        </Text>
      </View>
      {code ? <DoorCode code={code} /> : null}
      {children ? <View style={[styles.stub, { borderColor: c.line }]}>{children}</View> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, marginTop: 8 },
  head: { alignItems: 'center', gap: 6 },
  centred: { textAlign: 'center' },
  door: { alignItems: 'center', gap: 4 },
  // Scanners need a light margin, also in the dark theme.
  paper: { padding: 14, borderRadius: radius.md, backgroundColor: '#FFFFFF' },
  code: { letterSpacing: 2 },
  stub: { paddingTop: 14, borderTopWidth: 1, borderStyle: 'dashed' },
});
