/*
 * Draws one row with a person's photo, their name above a line of details, and a tag at the end if
 * there is one.
 */
import { StyleSheet, View } from 'react-native';

import { Tag, type TagTone } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PostWhoProps {
  name: string;
  meta: string;
  /**
   * Without it the words run to the end of the row.
   */
  tag?: { label: string; tone: TagTone };
}

/** Who wrote a post, and where. */
export function PostWho({ name, meta, tag }: PostWhoProps) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      <PersonPhoto name={name} size={40} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      {tag ? <Tag {...tag} /> : null}
    </View>
  );
}

/**
 * `flex: 1` gives the words what photo and tag leave over, so that a long name is cut and doesn't
 * push the tag out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
});
