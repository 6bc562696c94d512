import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

/** "me": the message goes from one's own view alone. */
export type DeleteChoice = 'me' | 'everyone';

interface DeleteMessageSheetProps {
  open: boolean;
  paid?: boolean;
  pending?: boolean;
  error?: string | null;
  initial?: DeleteChoice;
  /** Whether it can be deleted for everyone. */
  everyone?: boolean;
  title?: string;
  subtitle?: string;
  forMeMeta?: string;
  everyoneLabel?: string;
  everyoneMeta?: string;
  onClose: () => void;
  onConfirm: (choice: DeleteChoice) => void;
}

/**
 * For whom a message is deleted. The choice stands while the sheet is open, also after a failure: a second press
 * must never delete more than the first.
 */
export function DeleteMessageSheet(props: DeleteMessageSheetProps) {
  const { open, paid = false, pending = false, error, initial, everyone = true, onClose, onConfirm } = props;
  const { chat, chatMedia, communityLines } = useStrings();
  const words = communityLines.dm;
  const [wasOpen, setWasOpen] = useState(open);
  const [chosen, setChosen] = useState<DeleteChoice | null>(null);
  if (open !== wasOpen) {
    setWasOpen(open);
    setChosen(null);
  }
  const choice = everyone ? (chosen ?? initial ?? 'everyone') : 'me';
  const forAll = paid ? chatMedia.deletePaidBody : chatMedia.deleteBody;
  return (
    <Sheet
      open={open}
      onClose={onClose}
      closeButton={false}
      title={props.title ?? words.deleteTitle}
      subtitle={props.subtitle ?? (choice === 'me' ? chat.del.forMeOnlyBody : forAll)}
    >
      <View style={{ gap: 16 }}>
        <ChooseOne>
          <Option
            title={chat.del.forMe}
            meta={props.forMeMeta ?? chat.del.forMeMeta}
            on={choice === 'me'}
            onPress={() => setChosen('me')}
          />
          {everyone ? (
            <Option
              title={props.everyoneLabel ?? words.deleteEveryone}
              meta={props.everyoneMeta ?? words.deleteEveryoneMeta}
              on={choice === 'everyone'}
              onPress={() => setChosen('everyone')}
            />
          ) : null}
        </ChooseOne>
        {error ? (
          <Text role="alert" variant="caption" tone="danger">
            {error}
          </Text>
        ) : null}
        <ButtonRow>
          <Button variant="quiet" title={words.keepIt} onPress={onClose} />
          <Button
            variant="danger"
            title={pending ? chatMedia.deleting : chatMedia.delete}
            disabled={pending}
            onPress={() => onConfirm(choice)}
          />
        </ButtonRow>
      </View>
    </Sheet>
  );
}
