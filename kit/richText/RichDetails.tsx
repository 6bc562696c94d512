import { StyleSheet, View } from 'react-native';

import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';
import { type DetailsSpan, parseDetails } from './details';

const lookOf = (span: DetailsSpan) => [
  span.bold && styles.bold,
  span.italic && styles.italic,
  span.underline && styles.underline,
];

function Spans({ spans }: { spans: DetailsSpan[] }) {
  const { c } = useTheme();
  return spans.map((span, at) => (
    <Text key={at} style={[{ color: c.ink2 }, ...lookOf(span)]}>
      {span.text}
    </Text>
  ));
}

/** A creator's details as members read them. */
export function RichDetails({ source }: { source: string | null | undefined }) {
  const { c } = useTheme();
  return (
    <View>
      {parseDetails(source).map((block, at) => {
        const key = `${block.kind}-${at}`;
        if (block.kind === 'gap') return <View key={key} style={styles.gap} />;
        const words = (
          <Text
            key={key}
            style={[styles.words, block.kind === 'bullet' ? styles.item : styles.line, { color: c.ink2 }]}
          >
            <Spans spans={block.spans} />
          </Text>
        );
        if (block.kind === 'line') return words;
        return (
          <View key={key} style={styles.bullet}>
            <View style={[styles.dot, { backgroundColor: c.primary }]} />
            {words}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  words: typeStyle('comment'),
  line: { marginTop: 2 },
  item: { flex: 1 },
  gap: { height: 8 },
  bullet: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, marginTop: 4 },
  dot: { width: 5, height: 5, borderRadius: 3, marginTop: 9 },
  bold: { fontFamily: font.rn.bold },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
});
