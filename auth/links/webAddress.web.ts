import { appPathFor } from './appPathFor';

// The router reads the address as it loads, and knows only the app's own paths. Links to items keep theirs: the
// page there also greets people who are not signed in.
const { pathname, search, hash } = window.location;
const route = appPathFor(pathname + search);
if (route && !route.startsWith('/open/')) window.history.replaceState(window.history.state, '', route + hash);
