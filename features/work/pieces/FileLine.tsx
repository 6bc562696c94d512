import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { fileExt } from '../workFiles';

const ICONS: [IconName, string[]][] = [
  ['image', ['PNG', 'JPG', 'JPEG', 'WEBP', 'HEIC', 'IMG']],
  ['film', ['MP4', 'MOV']],
  ['archive', ['ZIP', 'RAR']],
  ['file-text', ['PDF']],
];

interface FileLineProps {
  name: string;
  mime?: string | null;
  meta?: string | null;
  /** It may hold buttons: a press on the line itself ends beside it. */
  trailing?: ReactNode;
  onPress?: () => void;
}

export function FileLine({ name, mime, meta, trailing, onPress }: FileLineProps) {
  const { c } = useTheme();
  const extension = fileExt(name, mime);
  const icon = ICONS.find(([, extensions]) => extensions.includes(extension))?.[0] ?? 'file';
  const file = (
    <>
      <Icon name={icon} size={20} color={c.primary} />
      <View style={styles.words}>
        <Text variant="rowTitle" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="m" numberOfLines={1}>
          {meta ? `${extension} · ${meta}` : extension}
        </Text>
      </View>
    </>
  );
  return (
    <View style={styles.line}>
      {onPress ? (
        <Press feel="wide" role="button" aria-label={name} onPress={() => onPress()} style={styles.file}>
          {file}
        </Press>
      ) : (
        <View style={styles.file}>{file}</View>
      )}
      {trailing ? <View style={styles.end}>{trailing}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space[3] },
  file: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: space[3], minHeight: 44 },
  words: { flex: 1, minWidth: 0 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 0 },
});
