import './directMessages';
import './inbox';
