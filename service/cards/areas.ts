import './webHost';
