import type { AccountEndpoints } from './account';
import type { CommunityEndpoints } from './community';
import type { GroupEndpoints } from './group';
import type { GroupMessageEndpoints } from './groupMessage';
import type { RealtimeEndpoints } from './realtime';

/** Every endpoint of the platform; each area keeps its own in its own file. */
export interface Endpoints
  extends AccountEndpoints, CommunityEndpoints, GroupEndpoints, GroupMessageEndpoints, RealtimeEndpoints {}
