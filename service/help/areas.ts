import './help';
