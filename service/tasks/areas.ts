import './reviewsToCome';
import './submissions';
import './tasks';
import './taskWork';
import './taskWrites';
