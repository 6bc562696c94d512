/*
 * Shows a stored file as a chip with its name and size, and opens it on a press. `useAsset`
 * fetches the details, and until they bring a download address the chip is dimmed and cannot be
 * pressed. A spinner takes the place of the download sign while the details load or the file
 * opens.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useAsset } from '../assets/useAsset';
import { useOpenAsset } from '../assets/useOpenAsset';
import { formatBytes } from '../uploads/formatBytes';

interface AssetFileProps {
  assetId: string;
  name: string;
  /** A recording. */
  audio?: boolean;
}

/** A stored document by its name. A press opens it. */
export function AssetFile({ assetId, name, audio = false }: AssetFileProps) {
  const { c } = useTheme();
  const { data: asset, isLoading } = useAsset(assetId);
  const url = asset?.downloadUrl;
  // A size that is missing or zero is left out, from the label read aloud as well.
  const size = asset?.sizeBytes ? formatBytes(asset.sizeBytes) : null;
  const opening = useOpenAsset();
  // `url!` holds because the press is disabled without an address. The stored file name goes
  // first, and `||` lets an empty one fall back to the name shown.
  const open = () => opening.mutate({ url: url!, name: asset?.filename || name, mimeType: asset?.mimeType });
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={size ? `${name}, ${size}` : name}
      aria-busy={opening.isPending}
      disabled={!url}
      onPress={open}
      style={[styles.chip, { backgroundColor: c.surface, borderColor: c.line, opacity: url ? 1 : 0.6 }]}
    >
      <Icon name={audio ? 'headphones' : 'paperclip'} size={14} color="primary" />
      <Text numberOfLines={1} style={[typeStyle('caption'), styles.name, { color: c.ink }]}>
        {name}
      </Text>
      {size ? <Text style={[typeStyle('caption'), styles.size, { color: c.inkMuted }]}>{size}</Text> : null}
      {isLoading || opening.isPending ? (
        <ActivityIndicator size="small" color={c.inkMuted} />
      ) : (
        <Icon name="download" size={14} color="muted" />
      )}
    </Press>
  );
}

/**
 * Only the name shrinks, so a long one is cut to a single line while the size stays whole.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 44,
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
  },
  name: { flexShrink: 1 },
  size: { flexShrink: 0 },
});
