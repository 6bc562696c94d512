import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';
import { useOpenAsset } from '@/media/assets/useOpenAsset';

import { useSaveWork } from '../request/useSaveWork';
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
  const { done, mto } = useStrings().work;
  const save = useSaveWork();
  const opening = useOpenAsset();
  const asset = useAsset(locked ? '' : id).data;
  const shown = name || asset?.filename || mto.file;
  const mimeType = mime ?? asset?.mimeType;
  const url = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  const lock = (
    <>
      <Icon name="lock" size={14} color={c.meta} />
      <Text variant="m" numberOfLines={1}>
        {lockLabel}
      </Text>
    </>
  );
  const download = url ? (
    <TopButton
      inset
      tint
      size={32}
      kitIcon="download"
      label={`${done.download}: ${shown}`}
      onPress={() => save.mutate([{ id, name: shown, mimeType }])}
    />
  ) : (
    <Icon name="download" size={18} color={c.ink3} />
  );
  return (
    <FileLine
      name={shown}
      mime={mime}
      meta={meta}
      onPress={url ? () => opening.mutate({ url, name: shown, mimeType }) : undefined}
      trailing={locked ? lock : download}
    />
  );
}
