import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { platformTime } from '@/core/clock/platformTime';
import { saveFile } from '@/media/saveFile';

/** What one export gives back to the page that began it. */
export interface ExportCopy {
  name: string;
  json: string;
  size: string;
  at: string;
}

const MB = 1_048_576;

/** "2 MB", or "1 KB" at least. */
export const copySize = (length: number) =>
  length >= MB ? `${(length / MB).toFixed(0)} MB` : `${Math.max(1, Math.round(length / 1024))} KB`;

export const copyName = (now = new Date(platformTime())) =>
  `zelmora-export-${now.toISOString().slice(0, 10)}.json`;

export const saveCopy = ({ name, json }: Pick<ExportCopy, 'name' | 'json'>) =>
  saveFile({ name, data: json, mimeType: 'application/json' });

/** Brings everything that the platform holds of a person, as a file that they keep or send; `at` words the moment. */
export async function exportData(at: (now: Date) => string): Promise<ExportCopy> {
  const json = JSON.stringify(await answerOf(api.GET('/v1/me/export')), null, 2);
  const now = new Date(platformTime());
  const copy = { name: copyName(now), json, size: copySize(json.length), at: at(now) };
  await saveCopy(copy);
  return copy;
}
