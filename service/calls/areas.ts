import './bookCall';
import './bookings';
import './changeBooking';
import './demoCallOrders';
import './phoneConsent';
import './setupWrites';
