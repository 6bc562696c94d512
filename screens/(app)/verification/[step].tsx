import { useLocalSearchParams } from 'expo-router';

import { VerificationStep } from '@/features/verification/step/VerificationStep';

export default function VerificationStepRoute() {
  return <VerificationStep {...useLocalSearchParams<{ step: string; handoff?: string }>()} />;
}
