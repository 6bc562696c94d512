import './requests';
import './storefront';
