import './bookCall';
import './bookings';
import './callsToCome';
import './changeBooking';
import './demoCallOrders';
import './phoneConsent';
import './remindOfCalls';
import './setupWrites';
