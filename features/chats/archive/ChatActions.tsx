import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';

interface ChatActionsProps {
  open: boolean;
  isArchived: boolean;
  onToggle: () => void;
  onClose: () => void;
}

/** What a long press on a chat offers. */
export function ChatActions({ open, isArchived, onToggle, onClose }: ChatActionsProps) {
  const words = useStrings().chat.archive;
  const named = isArchived ? { label: words.unarchive } : { label: words.archive, meta: words.archiveMeta };
  function onPress() {
    onToggle();
    onClose();
  }
  return (
    <Sheet open={open} title={words.actionsTitle} onClose={onClose}>
      <SheetList items={[{ key: 'toggle', icon: 'archive', onPress, ...named }]} />
    </Sheet>
  );
}
