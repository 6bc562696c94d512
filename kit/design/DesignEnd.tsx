import type { EndItem } from './RowItem';
import { CountPill } from '../marks/Count';
import { Tag } from '../marks/Tag';
import { GroupTypeLine } from '../rows/GroupTypeLine';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';

const tagTones = { tag: 'soft', 'tag-green': 'mint', 'tag-gold': 'gold', 'tag-red': 'danger' } as const;
const typeTones = { type: 'accent', 'type-green': 'green', 'type-red': 'red' } as const;

/** One piece at the end of a row. */
export function DesignEnd({ k, text }: EndItem) {
  switch (k) {
    case 'b':
    case 'val':
    case 'val-in':
    case 'val-out':
      return (
        <Text numberOfLines={1} tone={k === 'val-in' ? 'success' : 'ink'} style={typeStyle('value')}>
          {text}
        </Text>
      );
    case 'cnt':
      return <CountPill text={text} />;
    case 'type':
    case 'type-green':
    case 'type-red':
      return <GroupTypeLine text={text} tone={typeTones[k]} slot="row" />;
    default:
      return <Tag label={text} tone={tagTones[k]} style={{ alignSelf: 'center' }} />;
  }
}
