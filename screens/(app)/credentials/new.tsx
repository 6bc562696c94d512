/*
 * Opens the new credential form, spreading the route's parameters in as props.
 */
import { useLocalSearchParams } from 'expo-router';

import { NewCredential } from '@/features/verification/credentials/NewCredential';

export default function NewCredentialRoute() {
  return <NewCredential {...useLocalSearchParams<{ type?: string }>()} />;
}
