import { defineBackgroundRefresh } from '@/core/background/backgroundRefreshTask';
import { installIntlCache } from '@/core/format/installIntlCache';
import { loadThumbhashes } from '@/core/images/thumbhashes';
import { definePushPrefetch } from '@/core/push/pushPrefetchTask';

import { startEarlyCacheRead } from './earlyCacheRead';

// Runs on every load of the code, also when the phone starts it for background work alone.
installIntlCache();
startEarlyCacheRead();
defineBackgroundRefresh();
definePushPrefetch();
void loadThumbhashes();
