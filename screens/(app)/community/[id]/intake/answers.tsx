/*
 * Lists the answers to one intake form, keyed by form id to reset between forms.
 */
import { IntakeAnswersScreen } from '@/features/intake/manage/IntakeAnswersScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function IntakeAnswersRoute() {
  const { id, formId = '' } = useCommunityParams();
  return <IntakeAnswersScreen key={formId} communityId={id} formId={formId} />;
}
