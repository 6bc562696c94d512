/*
 * Renders the audit log for the community in the route.
 */
import { AuditLog } from '@/features/admin/audit/AuditLog';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AuditLogRoute() {
  return <AuditLog communityId={useCommunityParams().id} />;
}
