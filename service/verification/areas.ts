import './credentials';
import './verification';
