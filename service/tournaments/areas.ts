import './rooms';
import './tellWhoLeft';
import './tournaments';
import './tournamentWrites';
