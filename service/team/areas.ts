import './atRisk';
import './changeGroup';
import './grants';
import './moderationRules';
import './removeFromGroup';
import './review';
