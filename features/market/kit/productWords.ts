/*
 * Turns shipping terms and file details into short phrases for the shop. Delivery joins a dispatch
 * time with a fee, and a digital file is described by its kind and size. Details that are missing
 * get general words or are dropped.
 */
import type { ProductShipping } from '@/contract/market';
import type { OrderFile } from '@/contract/orders';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

type Texts = Pick<Strings, 'market'>;
type Shipping = Partial<ProductShipping> | null | undefined;

const MB = 1024 * 1024;

export function shipsShort({ market }: Texts, shipping: Shipping) {
  const days = shipping?.dispatchDays;
  return days ? market.shipsIn(days.min, days.max) : market.noDispatch;
}

function feeWords({ market }: Texts, { feePaise, freeAbovePaise }: Partial<ProductShipping>) {
  // A fee of 0 and a fee that is not set read alike, and the free-above limit no longer matters
  // then.
  if (!feePaise) return market.deliveryFree;
  if (!freeAbovePaise) return market.deliveryFee(rupees(feePaise));
  return market.deliveryFreeAbove(rupees(feePaise), rupees(freeAbovePaise));
}

export const deliveryLine = (strings: Texts, shipping: Shipping) =>
  shipping ? `${shipsShort(strings, shipping)} · ${feeWords(strings, shipping)}` : shipsShort(strings, null);

export function fileKind({ market }: Texts, { name, mimeType }: Partial<OrderFile>) {
  const type = mimeType ?? '';
  // Lower case lets `Guide.PDF` count as a PDF even when no MIME type came with it.
  const extension = name?.split('.').at(-1)?.toLowerCase();
  if (type === 'application/pdf' || extension === 'pdf') return 'PDF';
  if (type.includes('zip') || extension === 'zip') return 'ZIP';
  if (type.startsWith('video/')) return market.fileVideo;
  if (type.startsWith('audio/')) return market.fileAudio;
  return type.startsWith('image/') ? market.fileImage : market.fileGeneric;
}

export function fileSize(bytes: number | null | undefined) {
  if (!bytes || bytes < 0) return null;
  // Whole megabytes lose their decimal: 2097152 bytes reads 2 MB, and 1572864 reads 1.5 MB.
  if (bytes >= MB) return `${(bytes / MB).toFixed(1).replace(/\.0$/, '')} MB`;
  // The floor of 1 keeps a 300-byte file from rounding to 0 KB.
  return `${Math.max(1, Math.round(bytes / 1024))} KB`;
}

/** What the buyer of a digital product gets, and how. */
export function digitalPromise(
  strings: Texts,
  file: Partial<OrderFile> | null | undefined,
  creatorName: string | null | undefined,
  free = false,
) {
  const { market } = strings;
  if (!file) return market.byHand(creatorName?.trim() || market.theCreator);
  // `fileSize` gives null for an unknown size, and the filter drops it so that no comma is left
  // hanging.
  const words = [fileKind(strings, file), fileSize(file.sizeBytes)].filter(Boolean).join(', ');
  return free ? market.downloadFree(words) : market.downloadNow(words);
}
