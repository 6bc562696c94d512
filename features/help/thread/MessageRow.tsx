import { StyleSheet, View } from 'react-native';

import { useTimely } from '@/core/clock/useTimely';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { wordsLeft } from '@/media/private/useDeleteFiles';
import { AttachmentById } from '@/media/show/AttachmentById';

import type { ThreadMessage } from './HelpThread';

/** One message under the name of its author, for those who hear from several people. */
export function MessageRow({ row: { m, mine, author } }: { row: ThreadMessage }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { authors, memberReq } = strings.help;
  const body = wordsLeft(m, strings);
  const own = mine && !m.internal;
  const ink = own ? '#FFFFFF' : c.ink;
  const small = { color: own ? '#FFFFFF' : c.meta, opacity: own ? 0.8 : 1 };
  const ground = m.internal ? c.gold.tint : mine ? c.primarySolid : c.sheet;
  const age = useTimely((now) => timeAgo(m.createdAt, now));
  const name = author ?? (mine ? authors.you : (authors[m.authorKind] ?? m.authorKind));
  return (
    <View style={[styles.bubble, mine ? styles.mine : styles.theirs, { backgroundColor: ground }]}>
      <Text style={[typeStyle('micro'), small]}>{m.internal ? `${memberReq.note} · ${name}` : name}</Text>
      {body ? <Text style={[typeStyle('body'), { color: ink }]}>{body}</Text> : null}
      {m.attachments.map((assetId) => (
        <AttachmentById key={assetId} assetId={assetId} mine={mine} />
      ))}
      <Text style={[typeStyle('metaSm'), small]}>{age}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '88%',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  mine: { alignSelf: 'flex-end', borderBottomRightRadius: 6 },
  theirs: { alignSelf: 'flex-start', borderBottomLeftRadius: 6 },
});
