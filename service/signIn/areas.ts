import './deviceKeys';
import './googlePage';
import './phone';
import './signIn';
