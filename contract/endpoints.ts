import type { AccountEndpoints } from './account';
import type { AssetEndpoints } from './asset';
import type { CommunityEndpoints } from './community';
import type { GroupEndpoints } from './group';
import type { GroupMessageEndpoints } from './groupMessage';
import type { NotificationEndpoints } from './notification';
import type { RealtimeEndpoints } from './realtime';
import type { ScreenEndpoints } from './screens';

/** Every endpoint of the platform; each area keeps its own in its own file. */
export interface Endpoints
  extends
    AccountEndpoints,
    AssetEndpoints,
    CommunityEndpoints,
    GroupEndpoints,
    GroupMessageEndpoints,
    NotificationEndpoints,
    RealtimeEndpoints,
    ScreenEndpoints {}
