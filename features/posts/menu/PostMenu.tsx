import { View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Hair } from '@/kit/rows/Hair';
import { useWideKind } from '@/kit/layout/windowKind';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { usePostsQa } from '../usePostsQa';
import { ActionRow } from './ActionRow';
import { ChoiceCards } from './ChoiceCards';
import { type MenuAction, type MenuRow, postMenuRows } from './postMenuRows';

interface PostMenuProps {
  message: GroupMessage;
  isStaff: boolean;
  canEdit?: boolean;
  canQuote?: boolean;
  creatorName?: string | null;
  /** What this person may not do here. */
  without?: readonly MenuAction[];
  onPick: (action: MenuAction) => void;
}

const TONES: Partial<Record<MenuAction, TileTone>> = {
  save: 'pink',
  share: 'blue',
  reply: 'green',
  copy: 'teal',
  quote: 'green',
  pin: 'gold',
  edit: 'violet',
  archive: 'gold',
  phrase: 'teal',
};

/** The list of what can be done with a message: on cards, or beside it where there is room. */
export function PostMenu(props: PostMenuProps) {
  const { message, isStaff, canEdit = false, canQuote = false, creatorName, without = [], onPick } = props;
  const strings = useStrings();
  const { quote, quoteMeta } = usePostsQa();
  const kind = useWideKind();
  const quoting = canQuote ? { label: quote, meta: quoteMeta } : undefined;
  const rows = postMenuRows(strings, message, isStaff, canEdit, creatorName, undefined, quoting).filter(
    ({ action }) => !without.includes(action),
  );
  if (kind === 'tablet' || kind === 'web')
    return <MenuList rows={rows} author={message.author} onPick={onPick} />;
  return (
    <ChoiceCards
      rows={rows.map(({ action, ...row }) => ({ ...row, key: action, onPress: () => onPick(action) }))}
    />
  );
}

interface MenuListProps {
  rows: readonly MenuRow[];
  author: GroupMessage['author'];
  onPick: (action: MenuAction) => void;
}

function MenuList({ rows, author, onPick }: MenuListProps) {
  const { mode } = useTheme();
  const { community, feed } = useStrings();
  const name = author.displayName?.trim().split(/\s/, 1)[0] || author.alias;
  const isLast = ({ action, danger }: MenuRow) => danger || action === 'report';
  const last = [
    ...rows.filter(({ danger }) => danger),
    ...rows.filter(({ action }) => action === 'report').map((row) => ({ ...row, danger: true as const })),
  ];
  const draw = ({ action, icon, label, danger }: MenuRow) => (
    <ActionRow
      key={action}
      compact
      icon={icon}
      label={action === 'reply' ? (name ? community.wideC2.replyTo(name) : feed.reply) : label}
      danger={danger}
      ink={TILE_TONES[mode][TONES[action] ?? 'blue'].ink}
      onPress={() => onPick(action)}
    />
  );
  return (
    <View>
      {rows.filter((row) => !isLast(row)).map(draw)}
      {last.length ? <Hair /> : null}
      {last.map(draw)}
    </View>
  );
}
