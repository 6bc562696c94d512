import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { type ListQuery, ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

interface SavedRepliesSheetProps {
  open: boolean;
  query: ListQuery & { data: { saved: string[] } | undefined };
  onPick: (text: string) => void;
  onClose: () => void;
}

/** Earlier replies, to start the next one from. */
export function SavedRepliesSheet({ open, query, onPick, onClose }: SavedRepliesSheetProps) {
  const { chatLines, inbox } = useStrings();
  const saved = query.data?.saved ?? [];
  return (
    <Sheet {...{ open, onClose }} title={inbox.savedReplies} subtitle={chatLines.chatStates.savedMeta}>
      {saved.length ? (
        <SheetList
          iconSize={18}
          items={saved.map((text) => ({
            key: text,
            label: text,
            icon: 'bookmark',
            onPress: () => onPick(text),
          }))}
        />
      ) : (
        <ListState bare tight query={query} empty={<Text variant="m">{inbox.noSavedReplies}</Text>} />
      )}
    </Sheet>
  );
}
