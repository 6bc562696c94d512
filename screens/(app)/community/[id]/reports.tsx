/*
 * Mounts Reports without props, so no community id is passed here.
 */
import { Reports } from '@/features/money/reports/Reports';

export default function ReportsRoute() {
  return <Reports />;
}
