import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { useTheme } from '@/kit/theme/useTheme';

interface ChatMenuProps {
  open: boolean;
  title: string;
  subtitle?: string;
  /** Only while a paid question can be refunded. */
  refundMeta?: string;
  hasMember: boolean;
  onClose: () => void;
  onSaved: () => void;
  onRefund: () => void;
  onMember: () => void;
}

export function ChatMenu({ refundMeta, hasMember, onSaved, onRefund, onMember, ...sheet }: ChatMenuProps) {
  const { c } = useTheme();
  const { chatLines, inbox } = useStrings();
  const { savedMeta, refundQuestion, seeMember, seeMemberMeta } = chatLines.chatStates;
  const items: SheetListItem[] = [
    { key: 'saved', label: inbox.savedReplies, meta: savedMeta, icon: 'bookmark', onPress: onSaved },
  ];
  if (refundMeta)
    items.push({
      key: 'refund',
      label: refundQuestion,
      meta: refundMeta,
      icon: 'refresh',
      onPress: onRefund,
    });
  if (hasMember)
    items.push({ key: 'member', label: seeMember, meta: seeMemberMeta, icon: 'user', onPress: onMember });
  return (
    <Sheet {...sheet} closeButton={false}>
      <SheetList items={items} iconSize={18} iconColor={c.ink} />
    </Sheet>
  );
}
