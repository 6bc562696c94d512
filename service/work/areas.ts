import './asking';
import './demoWorkOrders';
import './requests';
import './steps';
import './storefront';
import './styleWrites';
import './workClock';
import './workFiles';
