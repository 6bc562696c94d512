import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';
import { fetchAssetBytes } from '@/media/assets/openAssetUrl';
import { useAsset } from '@/media/assets/useAsset';
import { useOpenAsset } from '@/media/assets/useOpenAsset';
import { saveFile } from '@/media/saveFile';

import { pdfFacts } from '../consultWords';

const PDF = 'application/pdf';

/** For a file that came without a name. */
export const pdfNameOf = (title: string) => `${title.replaceAll(/[^a-z\d]+/gi, '_')}.pdf`;

/** The delivered file of a report, once there is one. */
export function usePdf({ uploadId, pageCount, reportType }: ReportOrder) {
  const words = useStrings().nicheA.consult;
  const asset = useAsset(uploadId ?? '').data;
  const url = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  const name = asset?.filename || pdfNameOf(reportType.title);
  const ready = Boolean(url);
  const save = useMutation({
    mutationFn: async (id: string) => saveFile({ name, data: await fetchAssetBytes(id), mimeType: PDF }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const opening = useOpenAsset();
  const open = () => {
    if (url) opening.mutate({ url, name, mimeType: PDF });
  };
  const row = uploadId ? (
    <Card kind="list">
      <Row
        wrap
        leading={<KitTile icon="file" tone="violet" />}
        title={name}
        meta={pdfFacts(pageCount, asset?.sizeBytes, words.pages) ?? words.pdfMeta}
        onPress={ready ? open : undefined}
        right={
          <Button
            variant="mini"
            miniTone="p"
            kitIcon="download"
            title={words.download}
            disabled={!ready}
            loading={save.isPending}
            onPress={() => save.mutate(uploadId)}
          />
        }
      />
    </Card>
  ) : null;
  return { row, open, ready };
}
