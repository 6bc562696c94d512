import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { DismissButton } from './DismissButton';
import { StorageFullNote } from './StorageFullNote';
import type { PendingUpload } from './heldFiles';

interface UploadLimitNoteProps {
  upload: PendingUpload;
  onDismiss?: (key: string) => void;
}

export function UploadLimitNote({ upload, onDismiss }: UploadLimitNoteProps) {
  const { feed } = useStrings();
  const { key, name, error, full } = upload;
  const dismiss = onDismiss && (() => onDismiss(key));
  if (full) return <StorageFullNote full={full} name={name} onDismiss={dismiss} />;
  return (
    <Note
      icon="upload-cloud"
      text={`${name}: ${error} ${feed.uploadLimitHint}`}
      action={dismiss ? <DismissButton name={name} onPress={dismiss} /> : null}
      style={{ width: '100%' }}
    />
  );
}
