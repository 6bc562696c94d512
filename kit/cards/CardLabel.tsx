import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

interface CardLabelProps {
  icon: KitIconName;
  text: string;
  extra?: string | null;
  extraUrgent?: boolean;
  status?: string | null;
  statusUrgent?: boolean;
  tone?: string;
}

/** The top line of a niche card: its kind, and how it stands. */
export function CardLabel(props: CardLabelProps) {
  const { icon, text, extra, extraUrgent, status, statusUrgent, tone } = props;
  const { c } = useTheme();
  const ink = tone ?? c.primaryStrong;
  const quiet = (urgent?: boolean) => ({ color: urgent ? c.red.ink : c.meta });
  return (
    <View style={styles.label}>
      <KitIcon name={icon} size={15} color={ink} />
      <Text numberOfLines={1} style={[styles.kind, { color: ink }]}>
        {text}
        {extra ? <Text style={[styles.extra, quiet(extraUrgent)]}> · {extra}</Text> : null}
      </Text>
      {status ? (
        <Text numberOfLines={1} style={[styles.status, quiet(statusUrgent)]}>
          {status}
        </Text>
      ) : null}
    </View>
  );
}

const type = { fontSize: 13, lineHeight: 17, letterSpacing: 0 };

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  kind: { ...type, fontFamily: font.rn.semibold, flexShrink: 1 },
  extra: { fontFamily: font.rn.regular },
  status: { ...type, fontFamily: font.rn.medium, marginLeft: 'auto', paddingLeft: 8, flexShrink: 0 },
});
