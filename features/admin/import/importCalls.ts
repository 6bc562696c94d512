/*
 * Holds the calls that create an import, send it a list of people and close it. An import has to
 * exist before rows can be sent, as its id is part of the address.
 */
import type { ImportRowsResult } from '@/contract/administration';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { timeOf } from '@/core/format/shortDate';
import { pickDocuments } from '@/device/files/pickDocuments';
import { readTextFile } from '@/device/files/readFile';

export interface CsvUploadResult extends ImportRowsResult {
  /** The file's. */
  name: string;
  /** When the answer came. */
  at: string;
}

/**
 * Without a groupId the field is left out of the body entirely.
 */
export const createImport = (
  communityId: string,
  { source, groupId }: { source: string; groupId?: string },
) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/imports', {
      params: { path: { communityId } },
      body: { source, ...(groupId && { groupId }) },
    }),
  );

/**
 * The last entry admits files of any type, so a list with an unusual type can still be picked.
 */
const TYPES = ['text/csv', 'text/comma-separated-values', 'text/plain', '*/*'];

/** Sends a list of people as it is: the platform reads it. Null when no file was picked. */
export async function uploadImportCsv(
  communityId: string,
  importId: string,
): Promise<CsvUploadResult | null> {
  const [file] = await pickDocuments({ types: TYPES });
  if (!file) return null;
  const csv = await readTextFile(file);
  // The text is sent unparsed, and the counts come from the answer.
  const { added, updated, matched, invalid } = await answerOf(
    api.POST('/v1/communities/{communityId}/imports/{importId}/rows', {
      params: { path: { communityId, importId } },
      body: { csv },
    }),
  );
  // Taken after the answer, so a slow upload shows when it ended.
  const at = timeOf(Date.now());
  return { name: file.name, at, added, updated, matched, invalid };
}

export const closeImport = (communityId: string, importId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/imports/{importId}/close', {
      params: { path: { communityId, importId } },
    }),
  );
