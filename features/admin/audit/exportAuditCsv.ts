/*
 * Fetches the log page by page, turns it into CSV text and hands that to saveFile. Pages are asked
 * for one after another, since each needs the cursor from the one before. If a request throws, no
 * file is saved.
 */
import type { AuditRow } from '@/contract/audit';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { momentNow } from '@/core/clock/platformTime';
import { saveFile } from '@/media/saveFile';

/**
 * With 100 rows asked for in each request, ten pages make at most 1,000 rows and bound the wait.
 */
const PAGES = 10;

/**
 * Within a quoted cell a quote is written twice: `say "hi"` becomes `"say ""hi"""`. Commas and
 * line breaks then stay inside their cell.
 */
const quoted = (text: string) => `"${text.replaceAll('"', '""')}"`;
/** Without the apostrophe a spreadsheet would run what somebody calls themselves. */
const typed = (text: string) => quoted(/^[=+\-@\t]/.test(text) ? `'${text}` : text);

/**
 * `typed` is for the cells that hold a name, subject or reason, the others are only quoted. The
 * order of the cells must match the heading line.
 */
export const auditCsv = (rows: readonly AuditRow[], who: (row: AuditRow) => string) =>
  [
    'when,who,role,action,target,details',
    ...rows.map((row) =>
      [
        quoted(row.createdAt),
        typed(who(row)),
        quoted(row.actorKind),
        quoted(row.action),
        quoted(`${row.targetKind ?? ''} ${row.targetId ?? ''}`.trim()),
        typed([row.subject, row.reason].filter(Boolean).join(' · ')),
      ].join(','),
    ),
  ].join('\n');

/** The newest thousand lines of the log, whatever the page shows. */
export async function exportAuditCsv(communityId: string, who: (row: AuditRow) => string) {
  const rows: AuditRow[] = [];
  let before: string | undefined;
  for (let page = 0; page < PAGES; page += 1) {
    const answer = await answerOf(
      api.GET('/v1/communities/{communityId}/audit', {
        params: { path: { communityId }, query: { limit: 100, before } },
      }),
    );
    rows.push(...answer.rows);
    // No cursor means the log has ended, so a short log takes fewer requests than PAGES.
    if (!answer.nextBefore) break;
    before = answer.nextBefore;
  }
  await saveFile({
    name: `zelmora-audit-${momentNow().slice(0, 10)}.csv`,
    data: auditCsv(rows, who),
    mimeType: 'text/csv;charset=utf-8',
    title: 'audit.csv',
  });
}
