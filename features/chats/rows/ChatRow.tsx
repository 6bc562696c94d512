import type { ArchivedChat } from '@/contract/directMessage';
import { useStrings } from '@/core/locale/useStrings';
import type { ChatLinePlace } from '@/kit/rows/ChatLine';

import type { ChatItem } from '../ChatItem';
import { DmChatRow } from './DmChatRow';
import { GroupChatRow } from './GroupChatRow';
import { MemberChatRow } from './MemberChatRow';

/** What the screen hands to each of its lists. */
export interface ChatRowsProps {
  /** A moment of today. */
  now: number;
  /** The open chat stands beside the list. */
  paned: boolean;
  /** The key of that chat. */
  opened?: string;
  onOpen: (key: string, href: string) => void;
  onAct: (key: ArchivedChat) => void;
}

interface ChatRowProps
  extends Pick<ChatRowsProps, 'now' | 'onOpen' | 'onAct'>, Pick<ChatLinePlace, 'sel' | 'right' | 'hair'> {
  item: ChatItem;
  paid?: boolean;
  onPrefetch?: (href: string) => void;
}

export function ChatRow({ item, now, paid, sel, right, hair, onOpen, onPrefetch, onAct }: ChatRowProps) {
  const holdLabel = useStrings().chat.archive.actionsTitle;
  // Items are made anew with the list; what is drawn from their plain parts stays as it is.
  const { key, href, kind, row } = item;
  const { subjectId } = item.arch;
  const onPress = () => onOpen(key, href);
  const onLongPress = () => onAct({ kind, subjectId });
  const onPressIn = onPrefetch && (() => onPrefetch(href));
  const place = { sel, right, hair, holdLabel, onPress, onLongPress };
  if (row.kind === 'group')
    return (
      <GroupChatRow {...place} community={row.community} group={row.group} now={now} onPressIn={onPressIn} />
    );
  if (row.kind === 'dm') return <DmChatRow {...place} dm={row.dm} now={now} onPressIn={onPressIn} />;
  return <MemberChatRow {...place} thread={row.thread} name={row.name} now={now} paid={paid} />;
}
