import './live';
import './reels';
import './runLive';
import './makeReels';
import './aiVideo';
