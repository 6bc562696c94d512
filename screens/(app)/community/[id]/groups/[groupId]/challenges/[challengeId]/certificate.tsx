/*
 * Shows a challenge certificate. A missing challenge id becomes an empty string, and a new id
 * remounts the pane.
 */
import { CertificatePane } from '@/features/challenges/day/CertificatePane';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeCertificate() {
  const { id, challengeId = '' } = useCommunityParams();
  return <CertificatePane key={challengeId} communityId={id} challengeId={challengeId} />;
}
