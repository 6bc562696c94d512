import './atRisk';
import './changeGroup';
import './grants';
import './protection';
import './removeFromGroup';
