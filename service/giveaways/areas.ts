import './draws';
import './giveaways';
import './runGiveaways';
