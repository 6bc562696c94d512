import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';

/** For somebody of the team whom the creator has not given this tool. */
export function NotMyRole() {
  const words = useStrings().groupSettings;
  return <EmptyState kitIcon="lock" title={words.notMyRole} body={words.notMyRoleBody} />;
}
