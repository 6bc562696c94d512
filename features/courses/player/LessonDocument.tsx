import type { ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Lesson, PlayTicket } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { isWebAddress } from '@/device/links/isWebAddress';
import { openInBrowser } from '@/device/links/openInBrowser';
import { PdfView } from '@/device/files/PdfView';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { fetchAssetBytes } from '@/media/assets/openAssetUrl';
import { saveFile } from '@/media/saveFile';

const PDF = 'application/pdf';

export type LessonAsset = NonNullable<PlayTicket['asset']>;

interface LessonDocumentProps {
  lesson: Lesson;
  file: LessonAsset;
  /** An address that is good now: the page may have been open for hours. */
  freshUrl: () => Promise<string | undefined>;
  maySave: boolean;
  watermark: ReactNode;
}

/** A PDF or slides: in the page where it can show them, else a tap away. */
export function LessonDocument({ lesson, file, freshUrl, maySave, watermark }: LessonDocumentProps) {
  const { c } = useTheme();
  const { lesson: words, courses } = useStrings();
  const { height } = useWindowDimensions();
  const { title, kind, assetId } = lesson;
  const { mimeType = PDF } = file;
  const isPdf = mimeType === PDF;
  const plainTitle = title.replace(/[\\/:*?"<>|]/g, ' ');
  const onError = (error: Error) => showToast(error);
  const open = useMutation({
    async mutationFn() {
      const url = (await freshUrl()) ?? '';
      // The browser over an installed app shows no document: it saves it, and closes.
      if (Platform.OS !== 'web' && isWebAddress(url)) {
        const ending = isPdf ? 'pdf' : mimeType.endsWith('powerpoint') ? 'ppt' : 'pptx';
        await saveFile({ name: `${plainTitle}.${ending}`, data: new URL(url), mimeType, opens: true });
      } else if (!(await openInBrowser(url))) showToast(words.document.notOpened, { tone: 'failed' });
    },
    onError,
  });
  const save = useMutation({
    mutationFn: async (id: string) =>
      saveFile({
        name: `${plainTitle}.pdf`,
        data: await fetchAssetBytes(id),
        mimeType: PDF,
      }),
    onError,
  });
  return (
    <Stack>
      {PdfView && isPdf ? (
        <View style={[styles.sheet, { height: height * 0.62, backgroundColor: c.inset }]}>
          <PdfView url={file.url} title={title} />
          {watermark}
        </View>
      ) : (
        <Card kind="list">
          <Row
            big
            leading={<KitIcon name="file" color={c.primary} />}
            title={title}
            meta={courses.kinds[kind]}
            right={
              <Button
                variant="mini"
                miniTone="p"
                title={words.document.open}
                loading={open.isPending}
                onPress={() => open.mutate()}
              />
            }
          />
        </Card>
      )}
      {maySave && isPdf && assetId ? (
        <Button
          variant="secondary"
          small
          kitIcon="download"
          title={words.document.save}
          loading={save.isPending}
          onPress={() => save.mutate(assetId)}
        />
      ) : null}
    </Stack>
  );
}

const styles = StyleSheet.create({ sheet: { borderRadius: 18, overflow: 'hidden' } });
