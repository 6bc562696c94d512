import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { SegmentedProgress } from '@/kit/figures/SegmentedProgress';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Kicker } from '@/kit/page/Kicker';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export interface TodayAction {
  title: string;
  onPress: () => void;
  primary?: boolean;
  icon?: KitIconName;
}

interface TodayCardProps {
  kick: string;
  icon: KitIconName;
  logoUri?: string | null;
  /** At the end of the kicker's row. */
  right?: string;
  title?: string;
  meta?: string | null;
  children?: ReactNode;
  /** From 0 to 1. */
  bar?: number;
  barScarce?: boolean;
  barLine?: string;
  weeks?: { of: number; week: number };
  /** What does not apply may stand as nothing. */
  actions: readonly (TodayAction | false | null | undefined)[];
}

/** The frame of a niche's own card of the day. */
export function TodayCard(props: TodayCardProps) {
  const { kick, icon, logoUri, right, title, meta, children, bar, barScarce, barLine, weeks } = props;
  const { c } = useTheme();
  const metaStyle = [typeStyle('meta'), { color: c.meta }];
  const actions = props.actions.flatMap((action) => action || []);
  return (
    <Card kind="bare" style={styles.card}>
      <View style={styles.top}>
        <View style={styles.kicker}>
          <Kicker icon={icon} text={kick} logoUri={logoUri} />
        </View>
        {right ? <Text style={metaStyle}>{right}</Text> : null}
      </View>
      {title ? (
        <Text role="heading" style={[typeStyle('cardTitle'), styles.title]}>
          {title}
        </Text>
      ) : null}
      {meta ? <Text style={[metaStyle, styles.meta]}>{meta}</Text> : null}
      {children ? <View style={styles.block}>{children}</View> : null}
      {bar === undefined ? null : (
        <ProgressBar
          value={bar}
          tone={barScarce ? 'scarce' : 'accent'}
          accessibilityLabel={barLine ?? title}
          style={styles.block}
        />
      )}
      {barLine ? <Text style={[metaStyle, styles.barLine]}>{barLine}</Text> : null}
      {weeks ? <SegmentedProgress steps={weeks.of} current={weeks.week} style={styles.block} /> : null}
      {actions.length > 0 ? (
        <View style={[styles.actions, { marginTop: children ? 16 : 12 }]}>
          {actions.map((action, at) => (
            <Button
              // By place: a button whose word changes with a press keeps the focus.
              // eslint-disable-next-line react/no-array-index-key
              key={at}
              variant="mini"
              miniTone={action.primary ? 'p' : 'soft'}
              title={action.title}
              kitIcon={action.icon}
              onPress={() => action.onPress()}
            />
          ))}
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kicker: { flex: 1, minWidth: 0 },
  title: { marginTop: 8 },
  meta: { marginTop: 2 },
  block: { marginTop: 12 },
  barLine: { marginTop: 6 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
