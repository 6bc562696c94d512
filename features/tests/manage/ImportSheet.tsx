import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { QuestionImportResult, SheetPayload } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { useStrings } from '@/core/locale/useStrings';
import { questionsQuery, testsKey } from '@/core/queries/tests';
import { useMutation } from '@/core/writes/useMutation';
import { pickDocuments } from '@/device/files/pickDocuments';
import { readBase64, readTextFile } from '@/device/files/readFile';
import type { UploadFile } from '@/device/files/UploadFile';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { IoMark } from '@/kit/marks/IoMark';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { saveFile } from '@/media/saveFile';

import { badRowsCsv, badRowsName } from './badRows';

const TYPES = [
  'text/csv',
  'text/comma-separated-values',
  'text/plain',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  '*/*',
];

const readSheet = async (file: UploadFile): Promise<SheetPayload> =>
  /\.xlsx$/i.test(file.name) ? { xlsxBase64: await readBase64(file) } : { csv: await readTextFile(file) };

export interface Checked {
  name: string;
  data: SheetPayload;
  res: QuestionImportResult;
}

/** Reads a file, has the platform look at it, and stores nothing before the creator agrees. */
export function useQuestionImport(communityId: string, testId: string) {
  const client = useQueryClient();
  const [checked, setChecked] = useState<Checked | null>(null);
  const [isIn, setIn] = useState(false);
  /** How many questions there were before a press whose answer was lost. */
  const [lostAt, setLostAt] = useState<number | null>(null);
  const send = (data: SheetPayload, dryRun: boolean) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/tests/{testId}/questions/import', {
        params: { path: { communityId, testId } },
        body: { ...data, hasHeader: true, dryRun },
      }),
    );
  const pick = useMutation({
    async mutationFn() {
      setChecked(null);
      setIn(false);
      setLostAt(null);
      const [file] = await pickDocuments({ types: TYPES });
      if (!file) return;
      const data = await readSheet(file);
      setChecked({ name: file.name, data, res: await send(data, true) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const add = useMutation({
    async mutationFn({ data, res }: Checked) {
      const read = { ...questionsQuery(communityId, testId), staleTime: 0 };
      const count = (await client.fetchQuery(read)).length;
      if (lostAt !== null && count >= lostAt + res.added) return res;
      return send(data, false).catch((error: unknown) => {
        if (isUnclear(error)) setLostAt(count);
        throw error;
      });
    },
    onSuccess(res, sent) {
      setChecked({ ...sent, res });
      setIn(true);
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return { pick, add, checked, isIn, close: () => setChecked(null) };
}

const LISTED = 20;

/** What the platform takes of a file, and the rows that it cannot take. */
export function ImportSheet({ add, checked, isIn, close }: ReturnType<typeof useQuestionImport>) {
  const words = useStrings().manageTab.sellForm;
  const { added, errors } = checked?.res ?? { added: 0, errors: [] };
  const csv = checked && 'csv' in checked.data ? checked.data.csv : null;
  const saveBad = () =>
    csv !== null &&
    void saveFile({
      name: badRowsName(checked!.name),
      data: badRowsCsv(
        csv,
        errors.map(({ row }) => row),
      ),
      mimeType: 'text/csv',
    }).catch(() => undefined);
  return (
    <Sheet
      tall={errors.length > 4}
      open={checked !== null}
      title={(isIn ? words.importedTitle : words.checkedTitle)(added, added + errors.length)}
      subtitle={words.importedSub(errors.length, checked?.name ?? '')}
      onClose={close}
      footer={
        <ButtonRow>
          {csv !== null && errors.length > 0 ? (
            <Button variant="secondary" kitIcon="download" title={words.badRows} onPress={saveBad} />
          ) : null}
          {isIn || added === 0 ? (
            <Button title={words.done} onPress={close} />
          ) : (
            <Button
              title={words.add(added)}
              loading={add.isPending}
              onPress={() => checked && add.mutate(checked)}
            />
          )}
        </ButtonRow>
      }
    >
      {errors.length > 0 ? (
        <Card kind="list" divided>
          {errors.slice(0, LISTED).map(({ row, message }) => (
            <Row
              key={row}
              wrap
              leading={<IoMark dir="out" icon="alert" danger />}
              title={words.rowN(row)}
              meta={message}
            />
          ))}
        </Card>
      ) : null}
    </Sheet>
  );
}
