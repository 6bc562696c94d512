import { type Href, useRouter } from 'expo-router';
import { createContext, type ReactNode } from 'react';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/Screen';
import { SubTop } from '@/kit/SubTop';

import { goBack } from './goBack';
import { SubPageHead, type SubPageHeadProps } from './SubPageHead';

/** True in the body of a sub-page, which scrolls as a whole; null elsewhere. */
export const SubPageScrollContext = createContext<true | null>(null);

interface SubPageProps extends SubPageHeadProps {
  /** Where the page leaves to when nothing lies behind it. */
  fallback?: Href;
  children?: ReactNode;
}

/** The frame of a plain page below a tab or a menu. */
export function SubPage({ fallback, children, ...head }: SubPageProps) {
  const router = useRouter();
  return (
    <Screen bar={<SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={() => goBack(router, fallback)} />}>
      <SubPageHead {...head} />
      <SubPageScrollContext value>{children}</SubPageScrollContext>
    </Screen>
  );
}
