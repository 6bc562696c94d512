import './feed';
import './itemPages';
import './plan';
