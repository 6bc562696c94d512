import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { goBack } from '../goBack';

import { SubPageSkeleton } from './SubPageSkeleton';

/** Most pages are there before anybody misses them. */
const MISSED_MS = 300;

/** Stands in for a page whose code takes long to arrive, so that nobody looks at empty ground. */
export function LateSkeleton() {
  const router = useRouter();
  const [isMissed, setIsMissed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsMissed(true), MISSED_MS);
    return () => clearTimeout(timer);
  }, []);
  return isMissed && <SubPageSkeleton onBack={() => goBack(router)} />;
}
