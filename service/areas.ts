// Every area answers its endpoints once its file is loaded. A new one: describe its records and endpoints in
// `contract/`, answer them here with `on` or `onOpen`, keep what it knows with `keptFor`, and name its file in the
// `areas.ts` of its folder.
import './account/areas';
import './alertPosts/areas';
import './calls/areas';
import './cards/areas';
import './challenges/areas';
import './chat/areas';
import './communities/areas';
import './creators/areas';
import './desk/areas';
import './diagnostics';
import './direct/areas';
import './events/areas';
import './giveaways/areas';
import './groups/areas';
import './help/areas';
import './learning/areas';
import './market/areas';
import './money/areas';
import './niche/areas';
import './offerCards/areas';
import './people/areas';
import './purchases/areas';
import './realtime';
import './replies/areas';
import './screens';
import './signIn/areas';
import './social/areas';
import './team/areas';
import './tournaments/areas';
import './uploads/areas';
import './verification/areas';
import './video/areas';
import './whatsOn/areas';
import './work/areas';
