import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { openAssetUrl } from '@/media/assets/openAssetUrl';
import { useAsset } from '@/media/assets/useAsset';

import { FileLine } from './FileLine';

interface OpenableFileProps {
  id: string;
  name?: string | null;
  mime?: string | null;
  meta?: string | null;
  /** A locked file is not even looked up. */
  locked?: boolean;
  lockLabel?: string;
}

export function OpenableFile({ id, name, mime, meta, locked = false, lockLabel }: OpenableFileProps) {
  const { c } = useTheme();
  const { mto } = useStrings().work;
  const asset = useAsset(locked ? '' : id).data;
  const shown = name || asset?.filename || mto.file;
  const url = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  const lock = (
    <>
      <Icon name="lock" size={14} color={c.meta} />
      <Text variant="m" numberOfLines={1}>
        {lockLabel}
      </Text>
    </>
  );
  return (
    <FileLine
      name={shown}
      mime={mime}
      meta={meta}
      onPress={url ? () => void openAssetUrl(url, { name: shown, mimeType: mime ?? undefined }) : undefined}
      trailing={locked ? lock : <Icon name="download" size={18} color={url ? c.primary : c.ink3} />}
    />
  );
}
