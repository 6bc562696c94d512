import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';

import { PrivatePhoto } from './PrivatePhoto';

interface PhotoSheetProps {
  /** Nothing while it is closed. */
  path: string | null | undefined;
  title: string;
  subtitle?: string;
  onClose: () => void;
}

/** A private photo, large. Unlike the app's viewer it offers no way to save or pass it on. */
export function PhotoSheet({ path, title, subtitle, onClose }: PhotoSheetProps) {
  const { closePhoto } = useStrings().programs;
  return (
    <Sheet
      open={!!path}
      onClose={onClose}
      title={title}
      subtitle={subtitle}
      closeButton={false}
      footer={<Button variant="secondary" title={closePhoto} onPress={onClose} />}
    >
      <View style={styles.frame}>{path ? <PrivatePhoto path={path} /> : null}</View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  frame: { height: 440, borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
});
