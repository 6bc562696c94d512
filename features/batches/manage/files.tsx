/*
 * Shows the files of a class, once to open them and once to change them. The editor has a file
 * picked and uploaded, then describes it to `onAdd`; for a removal it passes the key to
 * `onRemove`. It keeps no list of its own, so a change is seen when the caller passes new `files`.
 * A failure to open or to add ends in an alert.
 */
import { useEffect, useState } from 'react';

import type { ClassFile } from '@/contract/batches';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { saveAsset } from '@/media/assets/openAssetUrl';
import { formatBytes } from '@/media/uploads/formatBytes';
import { kindOf } from '@/media/uploads/kindOf';
import { useFileUpload } from '@/media/uploads/useFileUpload';

/**
 * The editor stops adding at this number; the rows for opening do not look at it.
 */
export const CLASS_FILES_MAX = 10;

/**
 * Stands in for a file whose type was not stored, since `saveAsset` is given one in either case.
 */
const PLAIN = 'application/octet-stream';
const TYPES = [
  'application/pdf',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.oasis.opendocument.presentation',
  'audio/*',
  'image/*',
];

/** A stored file that no class has yet. */
export type PickedClassFile = Omit<ClassFile, 'id'>;

/**
 * Gives back a function, because a hook may not be called inside the loop over the rows.
 */
function useFileMeta() {
  const words = useStrings().nicheB.batch;
  return ({ kind, sizeBytes }: Pick<ClassFile, 'kind' | 'sizeBytes'>) => {
    // Typed loosely so that a kind without a word of its own gives undefined and falls back to the
    // word for a file.
    const kinds: Partial<Record<string, string>> = words.fileKind;
    return words.fileMeta(kinds[kind] ?? words.fileKind.file, sizeBytes ? formatBytes(sizeBytes) : null);
  };
}

/** The files of a class, to be opened. */
export function ClassFileRows({ files }: { files: readonly ClassFile[] }) {
  const { batches, nicheB } = useStrings();
  const explain = useErrorText();
  const metaOf = useFileMeta();
  // One mutation serves the whole list. Its `variables` hold the file last pressed, which is how
  // the spinner appears on that row alone.
  const open = useMutation({
    mutationFn: ({ assetId, name, mimeType }: ClassFile) =>
      saveAsset(assetId, { name, mimeType: mimeType ?? PLAIN, opens: true }),
    onError: (error) => showAlert(nicheB.batch.fileFailed, explain(error), [{ text: batches.ok }]),
  });
  if (files.length === 0) return null;
  return (
    <Card kind="list" divided>
      {files.map((file) => (
        <Row
          key={file.id}
          leading={<KitTile icon="file" tone="teal" />}
          title={file.name}
          meta={metaOf(file)}
          right={
            <Button
              variant="mini"
              title={nicheB.batch.open}
              loading={open.isPending && open.variables.id === file.id}
              onPress={() => open.mutate(file)}
            />
          }
        />
      ))}
    </Card>
  );
}

interface ClassFilesEditorProps {
  /**
   * A `key` and not an id, as a file that was just picked has no id yet.
   */
  files: readonly { key: string; name: string; sizeBytes: number | null; kind: string }[];
  /**
   * May return a promise: it is awaited, so the add button keeps turning until the caller is done.
   */
  onAdd: (file: PickedClassFile) => unknown;
  onRemove: (key: string) => unknown;
  /** True while a file is on its way: it would not arrive once the page has closed. */
  onBusy: (busy: boolean) => void;
}

/** The files of a class, to add to and take from. */
export function ClassFilesEditor({ files, onAdd, onRemove, onBusy }: ClassFilesEditorProps) {
  const { batches, nicheB } = useStrings();
  const words = nicheB.manageBatch;
  const explain = useErrorText();
  const metaOf = useFileMeta();
  const { upload, pick } = useFileUpload({ purpose: 'class_file', types: TYPES });
  const isBusy = upload !== null;
  // Runs after the first draw, with false, and again when the upload starts or ends. It also runs
  // when `onBusy` itself changes, so the caller should pass a function that stays the same between
  // draws.
  useEffect(() => onBusy(isBusy), [onBusy, isBusy]);
  const [removing, setRemoving] = useState<string | null>(null);
  // "At least" and not "equal", so a list that is already over the limit counts as full too.
  const isFull = files.length >= CLASS_FILES_MAX;
  const add = useMutation({
    async mutationFn() {
      // Nothing comes back when no file was chosen; that ends quietly, without an alert.
      const file = await pick();
      if (file)
        await onAdd({
          assetId: file.id,
          name: file.name,
          kind: kindOf(file.mimeType),
          mimeType: file.mimeType,
          sizeBytes: file.sizeBytes,
        });
    },
    onError: (error) => showAlert(words.addFile, explain(error), [{ text: batches.ok }]),
  });
  async function remove(key: string) {
    setRemoving(key);
    // Starting from a resolved promise lets `onRemove` return a plain value or a promise, and
    // turns a direct throw into a rejection, so the spinner is cleared in each case.
    await Promise.resolve(key)
      .then(onRemove)
      .finally(() => setRemoving(null));
  }
  // 300 of 1200 bytes give 25. A total that is missing or 0 gives 0 instead of a division by zero.
  const percent = upload?.total ? Math.round((upload.sent / upload.total) * 100) : 0;
  // A row shows the size alone where it is known, and the word for the kind where it is not. In
  // the last row a running upload goes before the notice that the list is full, so the tenth file
  // still shows its progress.
  return (
    <Card kind="list" divided>
      {files.map((file) => (
        <Row
          key={file.key}
          leading={<KitTile icon="file" tone="blue" />}
          title={file.name}
          meta={file.sizeBytes ? formatBytes(file.sizeBytes) : metaOf(file)}
          right={
            <Button
              variant="mini"
              miniTone="d"
              title={words.remove}
              loading={removing === file.key}
              onPress={() => void remove(file.key)}
            />
          }
        />
      ))}
      <Row
        wrap
        leading={<KitTile icon="plus" tone="teal" />}
        title={words.addFile}
        meta={
          upload ? words.uploading(percent) : isFull ? words.filesFull(CLASS_FILES_MAX) : words.addFileMeta
        }
        right={
          <Button
            variant="mini"
            title={words.add}
            loading={add.isPending}
            disabled={isFull}
            onPress={() => add.mutate()}
          />
        }
      />
    </Card>
  );
}
