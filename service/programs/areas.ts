import './programs';
import './programsToCome';
import './programWrites';
import './runs';
