import './directMessages';
import './inbox';
import './remindOfQuestions';
