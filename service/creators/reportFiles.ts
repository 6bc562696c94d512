import { csvFile } from '@/contract/agreed/csv';
import type { StaffPermission } from '@/contract/staff';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayManage, mustCreate } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface ReportFile {
  /** Who of the team may have it; without one it is the creator's alone. */
  permission?: StaffPermission;
  columns: readonly string[];
  /** Cells of `csvCell` and `typedCell`, newest first. */
  rows: (world: World, community: StoredCommunity) => string[][];
}

/** The files that a community can be taken along in; each area adds its own. */
export const reportFiles: Record<string, ReportFile> = {};

on('GET /v1/communities/{communityId}/insights/export', ({ world, me, path, query }) => {
  if (!Object.hasOwn(reportFiles, query.report)) refuse(404, 'report.unknown', 'There is no such report');
  const { permission, columns, rows } = reportFiles[query.report]!;
  const community = permission
    ? mayManage(world, me, path.communityId, permission)
    : mustCreate(world, me, path.communityId);
  const lines = rows(world, community);
  return { csv: csvFile([columns, ...lines]), rows: lines.length };
});
