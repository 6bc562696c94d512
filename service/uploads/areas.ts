import './assetContent';
import './uploads';
