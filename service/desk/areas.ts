import './appeals';
import './moderation';
import './moderationRules';
import './reports';
import './review';
