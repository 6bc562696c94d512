import type { EndItem } from './RowItem';
import { Tag } from '../marks/Tag';
import { GroupTypeLine } from '../rows/GroupTypeLine';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';

const tagTones = { 'tag-green': 'mint', 'tag-gold': 'gold', 'tag-red': 'danger' } as const;

/** One piece at the end of a row. */
export function DesignEnd({ k, text }: EndItem) {
  switch (k) {
    case 'b':
    case 'val-in':
    case 'val-out':
      return (
        <Text numberOfLines={1} tone={k === 'val-in' ? 'success' : 'ink'} style={typeStyle('value')}>
          {text}
        </Text>
      );
    case 'type-green':
    case 'type-red':
      return <GroupTypeLine text={text} tone={k === 'type-green' ? 'green' : 'red'} slot="row" />;
    default:
      return <Tag label={text} tone={tagTones[k]} style={{ alignSelf: 'center' }} />;
  }
}
