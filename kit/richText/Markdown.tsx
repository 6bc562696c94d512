import { Platform, StyleSheet, View } from 'react-native';

import { webLink } from '@/device/links/openInBrowser';

import { Text, type TextProps } from '../text/Text';
import { font } from '../theme/font';
import { space } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';
import { type MarkdownBlock, type MarkdownSpan, parseMarkdown } from './parseMarkdown';

function Span({ span, tone }: { span: MarkdownSpan; tone: TextProps['tone'] }) {
  const { c } = useTheme();
  const look = [
    span.bold && styles.bold,
    span.italic && styles.italic,
    span.code && [styles.code, { backgroundColor: c.surface }],
    // It would push in the first of several lines alone.
    span.code && !span.text.includes('\n') && styles.padded,
  ];
  if (!span.href)
    return (
      <Text tone={tone} style={look}>
        {span.text}
      </Text>
    );
  return (
    <Text {...webLink(span.href)} tone="primary" style={[look, styles.link]}>
      {span.text}
    </Text>
  );
}

function Words({ block, ...look }: { block: MarkdownBlock } & Pick<TextProps, 'variant' | 'tone' | 'style'>) {
  return (
    <Text selectable {...look}>
      {block.spans.map((span, at) => (
        <Span key={at} span={span} tone={look.tone} />
      ))}
    </Text>
  );
}

function Block({ block }: { block: MarkdownBlock }) {
  const { c } = useTheme();
  switch (block.kind) {
    case 'heading':
      return <Words block={block} variant={block.level === 1 ? 'heading' : 'subheading'} />;
    case 'bullet':
      return (
        <View style={styles.bullet}>
          <Text tone="muted" style={styles.marker}>
            {block.marker}
          </Text>
          <Words block={block} style={styles.item} />
        </View>
      );
    case 'quote':
      return (
        <View style={[styles.quote, { borderLeftColor: c.line }]}>
          <Words block={block} tone="muted" />
        </View>
      );
    default:
      return <Words block={block} />;
  }
}

export function Markdown({ source }: { source: string }) {
  return (
    <View style={styles.page}>
      {parseMarkdown(source).map((block, at) => (
        <Block key={`${block.kind}-${at}`} block={block} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: space[2] },
  bullet: { flexDirection: 'row', gap: 8 },
  marker: { minWidth: 18 },
  item: { flex: 1 },
  quote: { borderLeftWidth: 3, paddingLeft: space[3] },
  bold: { fontFamily: font.rn.bold },
  italic: { fontStyle: 'italic' },
  code: { fontFamily: Platform.OS === 'web' ? font.family.mono : 'monospace' },
  padded: { paddingHorizontal: 4 },
  link: { textDecorationLine: 'underline' },
});
