import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../people/Avatar';
import { Hair } from './Hair';
import type { KitIconName } from '../icons/kitIcons';
import { KitTile } from '../cards/KitTile';
import { Row } from './Row';
import { Tag, type TagTone } from '../marks/Tag';
import { Text } from '../text/Text';

interface ListRowProps {
  title: string;
  subtitle?: ReactNode;
  icon?: KitIconName;
  leading?: ReactNode;
  /** The name whose initials start the row when there is neither icon nor `leading`; the title by itself, null for none. */
  avatarName?: string | null;
  tag?: string | null;
  tagTone?: TagTone;
  meta?: string | null;
  trailing?: ReactNode;
  /** False hides the chevron of a row that can be pressed. */
  chevron?: boolean;
  selected?: boolean;
  /** The last row of its card draws no line. */
  last?: boolean;
  /** Keeps the line clear of the card's edges. */
  inset?: boolean;
  /** Long words go on in the next line. */
  wrap?: boolean;
  onPress?: () => void;
}

/** A plain row of records: a row with its own line to the next. */
export function ListRow(props: ListRowProps) {
  const { title, subtitle, icon, leading, avatarName = title, tag, tagTone = 'line', meta, trailing } = props;
  const { chevron = true, selected, last = false, inset = false, wrap, onPress } = props;
  const art =
    leading ??
    (icon ? <KitTile icon={icon} size={36} /> : null) ??
    (avatarName ? <Avatar name={avatarName} size={36} shape="disc" /> : null);
  const end =
    tag || meta || trailing ? (
      <View style={styles.end}>
        {meta ? (
          <Text variant="rowSub" tone="meta">
            {meta}
          </Text>
        ) : null}
        {tag ? <Tag label={tag} tone={tagTone} style={styles.tag} /> : null}
        {trailing}
      </View>
    ) : null;
  return (
    <>
      <Row
        leading={art}
        title={title}
        meta={subtitle}
        right={end}
        chevron={chevron && !!onPress && !trailing}
        sel={selected}
        wrap={wrap}
        onPress={onPress}
      />
      {last ? null : <Hair inset={art ? 62 : inset ? 14 : 0} />}
    </>
  );
}

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 0 },
  tag: { alignSelf: 'center' },
});
