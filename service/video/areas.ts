import './live';
import './reels';
