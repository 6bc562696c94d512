import { installIntlCache } from '@/core/format/installIntlCache';
import { loadThumbhashes } from '@/core/images/thumbhashes';

import { startEarlyCacheRead } from './earlyCacheRead';

// Runs on every load of the code, also when the phone starts it for background work alone.
startEarlyCacheRead();
void loadThumbhashes();
installIntlCache();
