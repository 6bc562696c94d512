import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Card } from '../cards/Card';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface SectionFailedProps {
  title: string;
  meta?: string;
  /** The title of the small button; without it there is none. */
  retry?: string;
  onRetry?: () => void;
  icon?: KitIconName;
}

/** One section that failed to load or cannot work, in one line. */
export function SectionFailed({ title, meta, retry, onRetry, icon = 'refresh' }: SectionFailedProps) {
  const { c } = useTheme();
  return (
    <Card>
      <View role="alert" aria-live="assertive" style={styles.row}>
        <KitIcon name={icon} size={24} color={c.danger} />
        <View style={styles.words}>
          <Text style={[styles.title, { color: c.ink }]}>{title}</Text>
          {meta ? <Text style={[styles.meta, { color: c.meta }]}>{meta}</Text> : null}
        </View>
        {retry ? <Button variant="mini" title={retry} onPress={onRetry} /> : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0 },
  title: { ...typeStyle('row'), fontSize: 16, lineHeight: 21 },
  meta: { ...typeStyle('meta'), marginTop: 4 },
});
