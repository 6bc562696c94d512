import './accessReminders';
import './demoOrders';
import './invoices';
import './myThings';
import './orderCheck';
import './planActions';
import './proPlan';
