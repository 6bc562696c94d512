import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { useTheme } from '@/kit/theme/useTheme';

interface OwnMessageSheetProps {
  open: boolean;
  sub?: string;
  /** Who else sees the message. */
  name: string;
  canCopy: boolean;
  onClose: () => void;
  onCopy: () => void;
  onDelete: () => void;
  onDeleteForMe?: () => void;
}

/** What a person can do with a message of their own. */
export function OwnMessageSheet(props: OwnMessageSheetProps) {
  const { open, sub, name, canCopy, onClose, onCopy, onDelete, onDeleteForMe } = props;
  const { c } = useTheme();
  const { chat, chatLines } = useStrings();
  const words = chatLines.chatStates;
  const items: SheetListItem[] = [
    ...(canCopy ? [{ key: 'copy', label: words.copy, icon: 'file', onPress: onCopy } as const] : []),
    ...(onDeleteForMe
      ? [
          {
            key: 'forMe',
            label: chat.del.forMe,
            meta: chat.del.forMeMetaDm(name),
            icon: 'user',
            onPress: onDeleteForMe,
          } as const,
        ]
      : []),
    {
      key: 'delete',
      label: words.deleteEveryone,
      meta: words.deleteEveryoneMeta(name),
      icon: 'trash',
      danger: true,
      onPress: onDelete,
    },
  ];
  return (
    <Sheet open={open} onClose={onClose} closeButton={false} title={words.mineTitle} subtitle={sub}>
      <SheetList items={items} iconSize={18} iconColor={c.ink} />
    </Sheet>
  );
}
