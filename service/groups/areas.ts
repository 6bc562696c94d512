import './decideRequest';
import './groupOverview';
import './groups';
import './includedGroups';
import './joinRequests';
import './leaveGroup';
import './newGroup';
