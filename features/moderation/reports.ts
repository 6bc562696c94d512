import type { QueryClient } from '@tanstack/react-query';

import type { ContentReport, NewReport } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { momentNow } from '@/core/clock/platformTime';
import { myGroupsKey } from '@/core/queries/keys';
import { myReportsKey } from '@/core/queries/reports';

function edit(client: QueryClient, change: (reports: ContentReport[]) => ContentReport[]) {
  client.setQueryData(myReportsKey, (reports = []) => change(reports));
  // The newest line of a group is none that I reported.
  void client.invalidateQueries({ queryKey: myGroupsKey });
}

/** Reports something, and answers the id by which the report can be taken back. */
export async function fileReport(client: QueryClient, report: NewReport) {
  const { reportId: id } = await answerOf(api.POST('/v1/reports', { body: report }));
  edit(client, (reports) => [...reports, { ...report, id, createdAt: momentNow() }]);
  return id;
}

export async function withdrawReport(client: QueryClient, reportId: string) {
  const params = { path: { reportId } };
  await answerOf(api.POST('/v1/me/reports/{reportId}/withdraw', { params }));
  edit(client, (reports) => reports.filter(({ id }) => id !== reportId));
}
