import './offerCards';
