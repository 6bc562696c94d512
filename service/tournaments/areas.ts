import './rooms';
import './tournaments';
import './tournamentWrites';
