import './tournaments';
