import { useLocalSearchParams } from 'expo-router';

import { Join } from '@/auth/join/Join';

export default function JoinRoute() {
  const { code, group } = useLocalSearchParams<{ code: string; group?: string }>();
  return <Join key={code} code={code} group={group} />;
}
