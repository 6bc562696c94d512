import './rooms';
import './tellMates';
import './tournaments';
import './tournamentWrites';
