/*
 * Shows the certificate for a course, with back navigation supplied by the usePaneBack hook.
 */
import { useLocalSearchParams } from 'expo-router';

import { CertificatePage } from '@/features/courses/end/CertificatePage';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CoursECertificate() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CertificatePage courseId={courseId} communityId={id} onBack={usePaneBack()} />;
}
