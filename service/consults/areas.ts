import './chats';
import './consults';
import './leftRequests';
import './remindOfReports';
import './reports';
import './reportsToCome';
