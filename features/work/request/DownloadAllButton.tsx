import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { openAssetUrl } from '@/media/assets/openAssetUrl';
import { useAsset } from '@/media/assets/useAsset';
import { openImage } from '@/media/viewer/openImage';

/** Opens the first two files of the work; each of them also has a button of its own. */
export function DownloadAllButton({ r }: { r: WorkRequest }) {
  const { done } = useStrings().work;
  const files = r.latestDelivery?.files ?? [];
  const assets = [useAsset(files[0]?.id ?? '').data, useAsset(files[1]?.id ?? '').data];
  const ready = assets.flatMap((asset, at) => {
    const file = files[at];
    if (!file || asset?.status !== 'ready' || !asset.downloadUrl) return [];
    const name = file.name || asset.filename || 'file';
    return [{ url: asset.downloadUrl, name, mimeType: file.mimeType ?? asset.mimeType }];
  });
  const isPicture = ({ mimeType }: { mimeType?: string }) => !!mimeType?.startsWith('image/');
  const open = () => {
    // One viewer shows both: a second one would take the place of the first.
    openImage(ready.filter(isPicture).map(({ url }) => url));
    for (const { url, ...file } of ready) if (!isPicture(file)) void openAssetUrl(url, file);
  };
  return (
    <Button
      variant="secondary"
      kitIcon="download"
      title={done.downloadAll}
      disabled={files.length === 0}
      onPress={open}
    />
  );
}
