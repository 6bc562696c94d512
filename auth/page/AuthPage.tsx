import { useState } from 'react';

import { HintGateContext } from '@/kit/contexts';

import { AuthPageBody, type AuthPageProps } from './AuthPageBody';

/** A page on the way in. Its form keeps its hints to itself until the person has tried to go on. */
export function AuthPage(props: AuthPageProps) {
  const [shown, setShown] = useState(false);
  return (
    <HintGateContext.Provider value={{ shown, reveal: () => setShown(true) }}>
      <AuthPageBody {...props} />
    </HintGateContext.Provider>
  );
}
