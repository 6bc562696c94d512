import { afterLaunch } from '@/core/launch/afterLaunch';

/** Once the launch is over, prepares what opens next from where the person is. */
export const WarmAhead = afterLaunch(async () => (await import('./WarmPlaces')).WarmPlaces);
