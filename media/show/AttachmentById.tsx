import { useAsset } from '../assets/useAsset';
import { ChatAttachment } from './ChatAttachment';

/** An attachment of which only the id is known. */
export function AttachmentById({ assetId, mine }: { assetId: string; mine: boolean }) {
  const { data: asset } = useAsset(assetId);
  if (!asset) return null;
  const kind = ['image', 'video', 'audio'].includes(asset.kind) ? asset.kind : 'file';
  return <ChatAttachment a={{ kind, assetId, name: asset.filename }} mine={mine} />;
}
