import { StyleSheet, View } from 'react-native';

import { DesignAction } from './DesignAction';
import { DesignEnd } from './DesignEnd';
import type { RowCallbacks, RowItem, RowLead } from './RowItem';
import { KitTile } from '../cards/KitTile';
import { Toggle } from '../choices/Toggle';
import { UnreadDot } from '../marks/dots';
import { IoMark } from '../marks/IoMark';
import { Logo } from '../marks/Logo';
import { Tag } from '../marks/Tag';
import { GroupMark } from '../people/GroupMark';
import { PersonPhoto } from '../people/PersonPhoto';
import { GroupTypeLine } from '../rows/GroupTypeLine';
import { Row, type RowProps } from '../rows/Row';
import { RowEnd } from '../rows/RowEnd';
import { Text } from '../text/Text';
import { useRowLines } from '../text/textSize';
import { typeStyle } from '../text/typeScale';

export interface DesignRowLook extends Omit<RowProps, 'title' | 'meta' | 'leading'> {
  /** Each kind of lead has a size of its own otherwise. */
  leadSize?: number;
}

interface DesignRowProps<Item extends RowItem> extends DesignRowLook, RowCallbacks<Item> {
  row: Item;
}

/** The row of all pages that are told what to show. It draws what its record holds. */
export function DesignRow<Item extends RowItem>(props: DesignRowProps<Item>) {
  const { row, onOpen, onAction, onToggle, leadSize, ...rest } = props;
  const lines = useRowLines();
  const { action, toggle, ends, time, count, dot, unread } = row;
  const end = [
    action && <DesignAction key="action" {...action} onPress={onAction && (() => onAction(row))} />,
    toggle !== undefined && (
      <Toggle
        key="toggle"
        value={toggle}
        accessibilityLabel={row.text}
        onValueChange={onToggle && ((on) => onToggle(row, on))}
      />
    ),
    ...(ends ?? []).map((piece, at) => <DesignEnd key={at} {...piece} />),
    (time || count) && <RowEnd key="time" time={time} count={count} on={unread} />,
    dot && !action && <UnreadDot key="dot" />,
  ].filter(Boolean);
  return (
    <Row
      title={titleOf(row, lines)}
      meta={metaOf(row, rest.wrap ? undefined : lines)}
      leading={row.leadNode ?? (row.lead && <Lead lead={row.lead} size={leadSize} />)}
      right={end.length > 0 ? end : undefined}
      chevron={row.chevron}
      unread={row.unread}
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

function Lead({ lead, size }: { lead: RowLead; size?: number }) {
  switch (lead.k) {
    case 'io':
      return <IoMark {...lead} />;
    case 'tile':
      return <KitTile {...lead} size={size ?? 36} />;
    case 'photo':
      return <PersonPhoto {...lead} size={size ?? 40} />;
    case 'logo':
      return <Logo {...lead} size={size ?? 46} />;
    default:
      return <GroupMark {...lead} size={size ?? 46} />;
  }
}

function titleOf({ text, tag, unread }: RowItem, lines: number) {
  if (!tag) return text;
  return (
    <View style={styles.title}>
      <Text numberOfLines={lines} style={[typeStyle(unread ? 'rowUnread' : 'row'), styles.shrinks]}>
        {text}
      </Text>
      <Tag label={tag} tone="soft" />
    </View>
  );
}

function metaOf({ meta, metaBold, metaType }: RowItem, lines: number | undefined) {
  if (!metaType && (!meta || !metaBold)) return meta;
  if (metaType && !meta && !metaBold) return <GroupTypeLine {...metaType} />;
  const line = (
    <Text variant="rowSub" tone="meta" numberOfLines={lines} style={styles.shrinks}>
      {metaBold ? <Text variant="rowSub" weight="bold">{`${metaBold} `}</Text> : null}
      {meta}
    </Text>
  );
  if (!metaType) return line;
  return (
    <View style={styles.title}>
      <View>
        <GroupTypeLine {...metaType} slot="meta" />
      </View>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});
