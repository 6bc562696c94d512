import './feed';
import './itemPages';
import './plan';
import './remindPeople';
