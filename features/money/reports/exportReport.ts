import { csvCell, csvFile, typedCell } from '@/contract/agreed/csv';
import type { SellerOrder } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { downloadReport, saveReport } from '@/media/downloadReport';

export const REPORTS = ['sales', 'members', 'orders', 'students'] as const;
export type ReportKind = (typeof REPORTS)[number];

interface Exported {
  rows: number;
  /** Courses whose students are not in the file. */
  missing: string[];
}

const ORDER_COLUMNS = 'order,status,member,items,total,coupon,courier,tracking,city,pincode'.split(',');
const STUDENT_COLUMNS = 'course,member,access,lessons done,lessons,progress,certificate'.split(',');

/** "2 x Cup (Large · Blue)": whoever packs from the file takes the right one off the shelf. */
const packed = ({ quantity, name, variantLabel }: SellerOrder['items'][number]) =>
  `${quantity > 1 ? `${quantity} x ` : ''}${name}${variantLabel ? ` (${variantLabel})` : ''}`;

export const orderReportRow = ({
  id,
  number,
  status,
  buyer,
  items,
  totalPaise,
  refundedPaise,
  couponCode,
  tracking,
  shippingAddress,
}: SellerOrder) => [
  csvCell(number ?? id),
  csvCell(status),
  typedCell(buyer.name),
  typedCell(items.map(packed).join('; ')),
  // Whoever adds them up counts no money that has gone back.
  csvCell(((totalPaise - refundedPaise) / 100).toFixed(2)),
  typedCell(couponCode),
  typedCell(tracking?.courier),
  typedCell(tracking?.number),
  typedCell(shippingAddress?.city),
  typedCell(shippingAddress?.pincode),
];

/** Hands over a table whose cells are written already, and gives how many rows it has. */
async function saveReportCsv(report: ReportKind, header: readonly string[], lines: readonly string[][]) {
  await saveReport(report, csvFile([header, ...lines]));
  return lines.length;
}

async function exportOrders(communityId: string): Promise<Exported> {
  const path = '/v1/communities/{communityId}/market/manage/orders';
  const { orders } = await answerOf(api.GET(path, { params: { path: { communityId }, query: {} } }));
  // Whoever packs from the file would send what nobody has paid for.
  const paid = orders.filter(({ paidAt }) => paidAt);
  return { rows: await saveReportCsv('orders', ORDER_COLUMNS, paid.map(orderReportRow)), missing: [] };
}

/** Course by course; one that cannot be read is named afterwards. */
async function exportStudents(communityId: string): Promise<Exported> {
  const path = '/v1/communities/{communityId}/courses';
  const { courses } = await answerOf(api.GET(path, { params: { path: { communityId } } }));
  const lines: string[][] = [];
  const missing: string[] = [];
  for (const { id: courseId, title, lessonCount } of courses) {
    const { data } = await api.GET('/v1/communities/{communityId}/courses/{courseId}/students', {
      params: { path: { communityId, courseId } },
    });
    if (!data) missing.push(title);
    for (const student of data?.students ?? [])
      lines.push([
        typedCell(title),
        typedCell(student.alias ?? student.displayName),
        csvCell(student.source),
        csvCell(student.completedLessons),
        csvCell(lessonCount),
        csvCell(`${student.progressPercent}%`),
        csvCell(student.certificateCode),
      ]);
  }
  return { rows: await saveReportCsv('students', STUDENT_COLUMNS, lines), missing };
}

/** Writes one of a community's tables as a file and hands it over. */
export async function exportReport(communityId: string, report: ReportKind): Promise<Exported> {
  if (report === 'orders') return exportOrders(communityId);
  if (report === 'students') return exportStudents(communityId);
  return { rows: await downloadReport(communityId, report), missing: [] };
}
