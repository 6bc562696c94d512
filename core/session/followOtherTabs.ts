import { onOtherTabs, startAnew } from '@/device/window/otherTabs';

import { useAuth } from './useAuth';

/** All tabs of a browser share one session: when it ends or changes hands in one, the others begin anew. */
export const followOtherTabs = () =>
  onOtherTabs((account) => {
    const { status, session } = useAuth.getState();
    if (status !== 'loading' && (session?.account.id ?? null) !== account) startAnew();
  });
