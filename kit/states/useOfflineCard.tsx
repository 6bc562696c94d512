import { queryClient } from '@/core/cache/queryClient';
import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';

import { SectionFailed } from './SectionFailed';

const readAgain = () => void queryClient.refetchQueries({ type: 'active' });

/** What stands in a skeleton's place while the phone is offline; nothing while it is online. */
export function useOfflineCard() {
  const { gateNL, common } = useStrings();
  const isOffline = useConnectivity((state) => state.offline);
  if (!isOffline) return null;
  return (
    <SectionFailed
      title={gateNL.offlineTitle}
      meta={gateNL.offlineBody}
      retry={common.retry}
      onRetry={readAgain}
    />
  );
}
