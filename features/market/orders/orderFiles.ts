import type { OrderFile, OrderItem, OrderStatus } from '@/contract/orders';

/** The money has come and has not gone back. */
export const PAID_STATUSES: ReadonlySet<OrderStatus> = new Set([
  'paid',
  'packed',
  'shipped',
  'delivered',
  'return_requested',
]);

/** Whatever else was in the order of a returned parcel is still its buyer's. */
export const isKept = ({ status }: { status: OrderStatus }) =>
  status === 'returned' || PAID_STATUSES.has(status);

export interface OrderFileEntry {
  key: string;
  itemId: string;
  /** Which file, of an item that has several. */
  part?: string;
  name: string;
  file: OrderFile | null;
}

export const orderFiles = (items: readonly OrderItem[]): OrderFileEntry[] =>
  items
    .filter(({ downloadable }) => downloadable)
    .flatMap(({ id: itemId, name, file, parts }) =>
      parts?.length
        ? parts.map((each) => ({ key: `${itemId}:${each.part}`, itemId, ...each }))
        : [{ key: itemId, itemId, name, file }],
    );

/** Of what isn't posted, its seller hands over a part after the payment: of a bundle not all may be files. */
export const isByHand = (items: readonly OrderItem[]) =>
  items.some(({ file, parts, opensByItself }) => !opensByItself && (!file || parts));

export const orderPacks = (items: readonly OrderItem[]) => items.flatMap(({ packs = [] }) => packs);

export const orderCourses = (items: readonly OrderItem[]) =>
  items.flatMap(({ opens = [] }) =>
    opens.flatMap(({ courseId, name }) => (courseId ? [{ courseId, name }] : [])),
  );

/** What may have a program, tests or a review to open. */
export const orderUnlocks = (items: readonly OrderItem[]) => [
  ...new Set(
    items.flatMap(({ productId, opensByItself, opens = [] }) => [
      ...(opensByItself ? [productId] : []),
      ...opens.filter(({ courseId }) => !courseId).map((each) => each.productId),
    ]),
  ),
];

type FileFacts = Partial<OrderFile> | null | undefined;

export const fileKind = (file: FileFacts) =>
  (file?.name?.includes('.') && file.name.split('.').at(-1)?.toUpperCase()) || null;

function sizeOf(bytes: number) {
  const mb = bytes / 1_000_000;
  if (mb >= 10) return `${Math.round(mb)} MB`;
  return mb >= 1 ? `${mb.toFixed(1)} MB` : `${Math.max(1, Math.round(mb * 1000))} KB`;
}

/** "PDF · 2.4 MB" */
export const fileLine = (file: FileFacts) =>
  [fileKind(file), file?.sizeBytes && sizeOf(file.sizeBytes)].filter(Boolean).join(' · ') || null;
