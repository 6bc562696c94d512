/*
 * Opens the report type editor; typeId and template are optional and pass through unchanged,
 * undefined when absent.
 */
import { ReportTypeEditor } from '@/features/consults/reports/ReportTypeEditor';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReportTypeRoute() {
  const { id, typeId, template } = useCommunityParams();
  return <ReportTypeEditor communityId={id} typeId={typeId} template={template} />;
}
