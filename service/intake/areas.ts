import './intake';
