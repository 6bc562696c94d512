import { StyleSheet, View } from 'react-native';

import { BackDisc } from '@/kit/buttons/BackDisc';
import { useStatusInset } from '@/kit/layout/statusInset';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface ModalBarProps {
  title: string;
  cancel: string;
  onCancel: () => void;
  action: string;
  onAction: () => void;
  actionDisabled?: boolean;
}

/** The top bar of a step that fills the screen. */
export function ModalBar({
  title,
  cancel,
  onCancel,
  action,
  onAction,
  actionDisabled = false,
}: ModalBarProps) {
  const { c, isDark } = useTheme();
  const paddingTop = useStatusInset() + 8;
  return (
    <View style={[styles.row, styles.modal, { paddingTop, backgroundColor: c.bg }]}>
      <Press role="button" aria-label={cancel} hitSlop={8} onPress={onCancel} style={styles.side}>
        <Text numberOfLines={1} style={[typeStyle('body'), styles.cancel, { color: c.ink2 }]}>
          {cancel}
        </Text>
      </Press>
      <Text role="heading" numberOfLines={1} style={[typeStyle('heading'), styles.title, { color: c.ink }]}>
        {title}
      </Text>
      <Press
        role="button"
        aria-label={action}
        accessibilityState={{ disabled: actionDisabled }}
        disabled={actionDisabled}
        hitSlop={8}
        onPress={onAction}
        style={[styles.side, styles.end, actionDisabled && styles.off]}
      >
        <Text
          numberOfLines={1}
          style={[typeStyle('body'), styles.action, { color: isDark ? c.primary : c.primaryStrong }]}
        >
          {action}
        </Text>
      </Press>
    </View>
  );
}

interface StepBarProps {
  /** How many are done, with the one that is open. */
  step: number;
  of: number;
  label: string;
  onBack: () => void;
  backLabel: string;
}

/** The top bar of a way in steps. */
export function StepBar({ step, of, label, onBack, backLabel }: StepBarProps) {
  const { c, isDark } = useTheme();
  const paddingTop = useStatusInset() + 8;
  const rest = isDark ? 'rgba(255,255,255,0.10)' : 'rgba(15,22,40,0.08)';
  return (
    <View style={[styles.row, styles.steps, { paddingTop }]}>
      <Press role="button" aria-label={backLabel} hitSlop={6} onPress={onBack}>
        <BackDisc />
      </Press>
      <View
        accessible
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={of}
        aria-valuenow={step}
        style={styles.segments}
      >
        {Array.from({ length: of }, (_, at) => (
          <View key={at} style={[styles.segment, { backgroundColor: at < step ? c.primary : rest }]} />
        ))}
      </View>
      <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  modal: { paddingBottom: 10 },
  steps: { paddingBottom: 6 },
  side: { minWidth: 64, minHeight: 36, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  off: { opacity: 0.4 },
  cancel: { fontFamily: font.rn.semibold },
  action: { fontFamily: font.rn.bold },
  title: { flex: 1, minWidth: 0, textAlign: 'center' },
  segments: { flex: 1, flexDirection: 'row', gap: 5 },
  segment: { flex: 1, height: 5, borderRadius: 3 },
});
