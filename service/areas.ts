// Every area answers its endpoints once its file is loaded.
import './account';
import './communities';
import './groups';
import './messageActions';
import './messages';
import './publicAssets';
import './realtime';
import './screens';
import './sendMessage';
