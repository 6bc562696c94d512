import './attempts';
import './tests';
import './testWrites';
