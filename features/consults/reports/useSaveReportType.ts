import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { NewReportType, ReportType } from '@/contract/consults';
import type { IntakeField } from '@/contract/intake';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { reportTypesQuery } from '@/core/queries/consults';
import { intakeByOwnerQuery, intakeKeys } from '@/core/queries/intake';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';

import { changeReportType, createReportType, readReportTypes } from './reportCalls';

export interface ReportTypeToSave {
  body: NewReportType;
  live: boolean;
  /** The questions of a new report. */
  fields: IntakeField[];
}

const textsOf = ({ title, description }: NewReportType) => ({ title, description });

/**
 * Saves a report with its questions. When a later step fails, the report stands already: the next press brings it,
 * and its form, up to what is typed by then.
 */
export function useSaveReportType(communityId: string, existing: ReportType | undefined) {
  const client = useQueryClient();
  const [once] = useState(() => createOnce(() => readReportTypes(client, communityId)));
  // What the form was filled with: a colleague may have saved another price since.
  const [opened] = useState(existing);
  const [othersFirst] = useState(() => createOthersFirst());
  const [made, setMade] = useState<ReportType | null>(null);

  async function saveForm(type: ReportType, fields: IntakeField[]) {
    const { form } = await client.fetchQuery({
      ...intakeByOwnerQuery(communityId, 'report_type', type.id),
      staleTime: 0,
    });
    const content = { title: type.title, when: 'before_pay' as const, fields };
    const saved = form
      ? await answerOf(
          api.PATCH('/v1/communities/{communityId}/intake-forms/{formId}', {
            params: { path: { communityId, formId: form.id } },
            body: content,
          }),
        )
      : await answerOf(
          api.POST('/v1/communities/{communityId}/intake-forms', {
            params: { path: { communityId } },
            body: { ownerType: 'report_type', ownerId: type.id, ...content },
          }),
        );
    return saved.id;
  }

  const save = useMutation({
    async mutationFn({ body, live, fields }: ReportTypeToSave) {
      if (opened) {
        const typed = { ...body, archived: !live };
        const now = (await readReportTypes(client, communityId)).find(({ id }) => id === opened.id);
        if (now) othersFirst(textsOf(now), { opened: textsOf(opened), typed: textsOf(body) });
        return changeReportType(
          communityId,
          opened.id,
          changedFields<typeof typed>({ opened: { ...opened, archived: Boolean(opened.archivedAt) }, typed }),
        );
      }
      const change = ({ id }: ReportType) => changeReportType(communityId, id, body);
      const type = made
        ? await change(made)
        : await once({
            create: () => createReportType(communityId, body),
            isIt: (report) => says(report, body),
            change,
          });
      setMade(type);
      const rest = {
        ...(fields.length > 0 && { intakeFormId: await saveForm(type, fields) }),
        ...(live === Boolean(type.archivedAt) && { archived: !live }),
      };
      return Object.keys(rest).length > 0 ? changeReportType(communityId, type.id, rest) : type;
    },
    onSettled() {
      void client.invalidateQueries({ queryKey: reportTypesQuery(communityId).queryKey });
      void client.invalidateQueries({ queryKey: intakeKeys.all(communityId) });
    },
  });
  return { ...save, isMade: made !== null };
}
