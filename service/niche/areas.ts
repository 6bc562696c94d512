import './activityLog';
import './examGoal';
import './fixedMark';
import './horoscope';
import './paidPending';
import './shoppingList';
import './structuredPosts';
import './tournaments';
