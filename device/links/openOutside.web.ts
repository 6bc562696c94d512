export { openInBrowser as openOutside } from './openInBrowser';
