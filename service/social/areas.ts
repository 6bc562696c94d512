import './accounts';
import './queue';
import './rules';
