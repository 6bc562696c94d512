import './atRisk';
import './changeGroup';
import './moderationRules';
import './removeFromGroup';
import './review';
