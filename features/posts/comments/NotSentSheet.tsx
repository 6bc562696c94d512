import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';

interface NotSentSheetProps {
  open: boolean;
  name: string;
  onClose: () => void;
  onAgain: () => void;
  onDelete: () => void;
}

/** What becomes of a message that did not go out. */
export function NotSentSheet({ open, name, onClose, onAgain, onDelete }: NotSentSheetProps) {
  const words = useStrings().chatLines.chatStates;
  return (
    <Sheet
      open={open}
      onClose={onClose}
      closeButton={false}
      title={words.notSentTitle}
      subtitle={words.notSentSub(name)}
    >
      <View style={{ gap: 16 }}>
        <SheetList
          items={[
            { key: 'again', label: words.sendAgain, icon: 'refresh', tone: 'blue', onPress: onAgain },
            { key: 'delete', label: words.delete, icon: 'trash', danger: true, onPress: onDelete },
          ]}
        />
        <Button variant="quiet" title={words.cancel} onPress={onClose} />
      </View>
    </Sheet>
  );
}
