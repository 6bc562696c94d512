// Every area answers its endpoints once its file is loaded.
import './account';
import './archivedChats';
import './communities';
import './directMessages';
import './groups';
import './inbox';
import './messageActions';
import './messages';
import './notifications';
import './publicAssets';
import './realtime';
import './screens';
import './sendMessage';
