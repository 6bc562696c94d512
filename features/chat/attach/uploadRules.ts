import type { MessageAttachment } from '@/contract/groupMessage';
import type { UploadFile } from '@/device/files/UploadFile';
import { formatBytes } from '@/media/uploads/formatBytes';
import { kindOf, type UploadKind } from '@/media/uploads/kindOf';
import type { UploadPurpose } from '@/media/uploads/UploadPurpose';

import type { UploadCaps } from './uploadLimits';

export interface Allowance {
  limitBytes: number;
  leftBytes: number;
}

export const isWorkPhoto = (purpose: UploadPurpose, kind: UploadKind) =>
  purpose === 'work_delivery' && kind === 'image';

/** The cap that a file breaks; nothing when its size or its cap is unknown. */
export function brokenCap(caps: UploadCaps | undefined, purpose: UploadPurpose, file: UploadFile) {
  const kind = kindOf(file.mimeType);
  const cap = caps?.[isWorkPhoto(purpose, kind) ? 'work_delivery_image' : kind];
  return cap !== undefined && file.size && file.size > cap ? cap : undefined;
}

const unitOf = (size: string) => size.split(/\s/).at(-1);

/** Today's allowance as its sheet shows it: "1.2" of "2 GB". */
export function allowanceWords({ limitBytes, leftBytes }: Allowance) {
  const limit = formatBytes(limitBytes);
  const used = formatBytes(Math.max(0, limitBytes - leftBytes));
  return {
    limit,
    used: unitOf(used) === unitOf(limit) ? used.replace(/\s\S+$/, '') : used,
    left: formatBytes(leftBytes),
    share: limitBytes ? (limitBytes - leftBytes) / limitBytes : 1,
  };
}

/** An uploaded file as a message carries it. */
export function attachmentOf(assetId: string, file: UploadFile): MessageAttachment {
  const kind = kindOf(file.mimeType);
  const { name, width, height, durationSeconds } = file;
  return {
    kind: kind === 'pdf' || kind === 'slides' ? 'file' : kind,
    assetId,
    name,
    ...(width && { width }),
    ...(height && { height }),
    ...(durationSeconds && { durationSeconds }),
  };
}
