import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { useAsset } from '@/media/assets/useAsset';

import { useSaveWork } from './useSaveWork';

/** Hands over the first two files of the work; each of them also has a button of its own. */
export function DownloadAllButton({ r }: { r: WorkRequest }) {
  const { done } = useStrings().work;
  const files = r.latestDelivery?.files ?? [];
  const assets = [useAsset(files[0]?.id ?? '').data, useAsset(files[1]?.id ?? '').data];
  const ready = assets.flatMap((asset, at) => {
    const file = files[at];
    if (!file || asset?.status !== 'ready' || !asset.downloadUrl) return [];
    const name = file.name || asset.filename || 'file';
    return [{ id: file.id, name, mimeType: file.mimeType ?? asset.mimeType }];
  });
  const save = useSaveWork();
  return (
    <Button
      variant="secondary"
      kitIcon="download"
      title={done.downloadAll}
      disabled={files.length === 0}
      loading={save.isPending}
      onPress={() => save.mutate(ready)}
    />
  );
}
