/*
 * Splits a community's rules text into lines and draws each as a numbered item, with a title and,
 * where the rule has one, a smaller explanation. The splitting is left to the join step's helpers,
 * so both places read rules the same way.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ruleLines, ruleParts } from '../join/rules';

/** The rules of a community, numbered. */
export function RuleList({ rules }: { rules: string | null }) {
  const { c } = useTheme();
  return (
    <View role="list" style={styles.list}>
      {ruleLines(rules).map((rule, at) => {
        // Numbers come from the position in the list, counted from 1, and not from the text
        // itself.
        const { title, meta } = ruleParts(rule);
        return (
          <View role="listitem" key={rule} style={styles.rule}>
            <View style={[styles.number, { backgroundColor: c.primarySoft }]}>
              <Text style={[typeStyle('metaSm'), { color: c.primaryStrong }]}>{at + 1}</Text>
            </View>
            <View style={styles.words}>
              <Text style={typeStyle('item')}>{title}</Text>
              {meta ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{meta}</Text> : null}
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The words take the width left beside the number and wrap within it, so the numbers stay in one
 * column.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  rule: { flexDirection: 'row', gap: 12 },
  number: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
