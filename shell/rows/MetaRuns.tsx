import { StyleSheet, View } from 'react-native';

import { GroupTypeLine, type TypeLineTone } from '@/kit/rows/GroupTypeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface MetaRunsProps {
  /** Who or where, in front. */
  lead?: string | null;
  rest?: string | null;
  /** The word of a channel, in place of the lead. */
  channel?: string | null;
  channelTone?: TypeLineTone;
}

/** One line of preview under a row's title: "Sunday runs: See you at six". */
export function MetaRuns({ lead, rest, channel, channelTone = 'grey' }: MetaRunsProps) {
  const { c } = useTheme();
  const plain = [styles.line, { color: c.meta }];
  if (channel)
    return (
      <View style={styles.runs}>
        <GroupTypeLine text={channel} tone={channelTone} />
        <Text numberOfLines={1} style={[plain, styles.rest]}>
          {rest}
        </Text>
      </View>
    );
  return (
    <Text numberOfLines={1} style={plain}>
      {lead ? <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{lead}</Text> : null}
      {lead && rest ? ' ' : null}
      {rest}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: typeStyle('meta'),
  runs: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rest: { flex: 1, minWidth: 0 },
});
