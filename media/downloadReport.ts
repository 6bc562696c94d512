import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { saveFile } from './saveFile';

/** Hands a creator's table over as a CSV file, named after the report and its day by world time. */
export const saveReport = (report: string, csv: string) =>
  saveFile({
    name: `zelmora-${report}-${new Date().toISOString().slice(0, 10)}.csv`,
    data: csv,
    mimeType: 'text/csv;charset=utf-8',
    title: `${report}.csv`,
  });

/** Has the platform write a report of a community, and hands it over. Gives how many rows it has. */
export async function downloadReport(communityId: string, report: string): Promise<number> {
  const { csv, rows } = await answerOf(
    api.GET('/v1/communities/{communityId}/insights/export', {
      params: { path: { communityId }, query: { report } },
    }),
  );
  await saveReport(report, csv);
  return rows;
}
