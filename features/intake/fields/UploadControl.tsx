/*
 * Lets one file be picked, shrunk and uploaded, and reports its asset id as the answer. The local
 * upload state goes from running to done or failed and takes precedence over the stored file,
 * whose name and size come from a query. Busy begins with a pick and outlasts a failure; a later
 * success or giving up ends it.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IntakeField } from '@/contract/intake';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { pickDocuments } from '@/device/files/pickDocuments';
import { Button } from '@/kit/buttons/Button';
import { ClearAction } from '@/kit/fields/ClearAction';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { fileSize } from '@/media/uploads/fileSize';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';

interface UploadControlProps {
  field: IntakeField;
  /** The answer; empty for none. */
  assetId: string;
  onChange: (assetId: string) => void;
  onBusy: (busy: boolean) => void;
}

type Upload =
  | { state: 'running'; percent: number }
  | { state: 'failed' }
  | { state: 'done'; filename: string; sizeBytes: number | null };

/** One picture or PDF as an answer. A failed upload leaves the earlier answer standing. */
export function UploadControl({ field, assetId, onChange, onBusy }: UploadControlProps) {
  const { c } = useTheme();
  const texts = useStrings().intake.answer;
  const [upload, setUpload] = useState<Upload | null>(null);
  // Asked only for an answer that was there already. Without an id there is nothing to fetch, and
  // after a pick the local state has the name and size itself.
  const stored = useQuery({
    queryKey: ['uploads', 'asset', assetId],
    queryFn: () => answerOf(api.GET('/v1/uploads/assets/{assetId}', { params: { path: { assetId } } })),
    staleTime: 60_000,
    meta: { persist: false },
    enabled: assetId !== '' && !upload,
  });

  // Takes the first file only. An empty pick returns before anything changes, so an earlier
  // failure stays on show and stays busy.
  const pick = async () => {
    const [picked] = await pickDocuments({ types: ['image/*', 'application/pdf'] });
    if (!picked) return;
    // Set before the file is shrunk, so that this wait also shows as running, at 0 percent.
    setUpload({ state: 'running', percent: 0 });
    onBusy(true);
    // A photo of a report would tell its reader where its sender lives.
    const file = await shrinkForUpload(picked);
    // 300 of 1200 bytes gives 25, and a total of 0 gives 0 instead of NaN. A failure becomes null,
    // so the steps below run in either case.
    const id = await startUpload(file, 'dm', (sent, total) =>
      setUpload({ state: 'running', percent: total ? Math.round((sent / total) * 100) : 0 }),
    ).done.catch(() => null);
    setUpload(id ? { state: 'done', filename: file.name, sizeBytes: file.size } : { state: 'failed' });
    // The new id goes out before busy ends, so the answer is in place once the form may be sent.
    if (id) onChange(id);
    // The answers would go out without one that failed, or with the file before it.
    onBusy(!id);
  };
  // The failed upload never changed assetId, so an earlier file is shown again.
  const giveUp = () => {
    setUpload(null);
    onBusy(false);
  };

  // Failure and progress are tested before the asset id, or replacing a file would show the old
  // name throughout.
  const status = () => {
    if (upload?.state === 'failed') return { text: texts.uploadFailed, color: c.danger };
    if (upload?.state === 'running') return { text: texts.uploading(upload.percent), color: c.ink2 };
    if (!assetId) return { text: field.hint?.trim() || texts.noFile, color: c.ink3 };
    // The upload is either done or null by now. While the stored file is not loaded, the general
    // text stands in for its name; a size of 0 is still shown, an unknown one is not.
    const file = upload ?? stored.data;
    const size = typeof file?.sizeBytes === 'number' ? ` · ${fileSize(file.sizeBytes)}` : '';
    return { text: (file?.filename || texts.fileAdded) + size, color: c.ink };
  };
  const { text, color } = status();
  const title = assetId ? texts.changeFile : texts.addShort;
  return (
    <View style={styles.row}>
      <Text numberOfLines={upload?.state === 'failed' ? 2 : 1} style={[styles.status, { color }]}>
        {text}
      </Text>
      <ClearAction value={upload?.state === 'failed'} onClear={giveUp} />
      <Button
        variant="mini"
        title={title}
        aria-label={`${field.label}: ${title}`}
        kitIcon={assetId ? undefined : 'upload'}
        loading={upload?.state === 'running'}
        onPress={pick}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  status: { ...typeStyle('meta'), flex: 1, minWidth: 0 },
});
