import type { WorkFile } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';
import { openImage } from '@/media/viewer/openImage';

import { fileMeta } from '../thread/workStatus';
import { useSaveWork } from './useSaveWork';

/** One file of the finished work. A locked one is not even looked up. */
export function FileRow({ f, locked }: { f: WorkFile; locked: boolean }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { done, mto } = strings.work;
  const asset = useAsset(locked ? '' : f.id).data;
  const name = f.name || asset?.filename || mto.file;
  const mimeType = f.mimeType ?? asset?.mimeType;
  const url = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  const isPicture = mimeType?.startsWith('image/');
  const save = useSaveWork();
  return (
    <Row
      wrap
      leading={<KitTile icon={isPicture ? 'image' : 'file'} tone="orange" />}
      title={name}
      meta={fileMeta(strings, f)}
      onPress={isPicture && url ? () => openImage([url]) : undefined}
      right={
        locked ? (
          <KitIcon name="lock" size="s" color={c.ink3} />
        ) : (
          <Button
            variant="mini"
            miniTone="soft"
            kitIcon="download"
            title={done.download}
            aria-label={`${done.download}: ${name}`}
            disabled={!url}
            loading={save.isPending}
            onPress={() => save.mutate([{ id: f.id, name, mimeType }])}
          />
        )
      }
    />
  );
}
