import './bookCall';
import './bookings';
import './callsToCome';
import './changeBooking';
import './demoCallOrders';
import './phoneConsent';
import './setupWrites';
