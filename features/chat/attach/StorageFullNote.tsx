import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { chatStorageFullMessage } from '@/media/uploads/uploadErrors';
import type { StorageFullReply } from '@/media/uploads/UploadLimitReply';
import { toHref } from '@/shell/toHref';

import { DismissButton } from './DismissButton';

interface StorageFullNoteProps {
  full: StorageFullReply;
  name?: string;
  onDismiss?: () => void;
}

/** The community's chats have no room; the creator can get more. */
export function StorageFullNote({ full, name = '', onDismiss }: StorageFullNoteProps) {
  const router = useRouter();
  const { c } = useTheme();
  const { seePlans } = useStrings().chatMedia;
  const hasActions = full.isCreator || onDismiss;
  return (
    <Note tone="red" icon="alert-circle" style={styles.note}>
      <View style={styles.body}>
        <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{chatStorageFullMessage(full)}</Text>
        {hasActions ? (
          <View style={styles.actions}>
            {full.isCreator ? (
              <Button
                variant="mini"
                full={false}
                title={seePlans}
                onPress={() => router.push(toHref('/growth/plan'))}
              />
            ) : null}
            {onDismiss ? <DismissButton name={name} onPress={onDismiss} /> : null}
          </View>
        ) : null}
      </View>
    </Note>
  );
}

const styles = StyleSheet.create({
  note: { width: '100%' },
  body: { gap: 8 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
