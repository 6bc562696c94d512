import './atRisk';
import './changeGroup';
import './grants';
import './moderationRules';
import './protection';
import './removeFromGroup';
import './review';
