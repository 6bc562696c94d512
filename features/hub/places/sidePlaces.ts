/** The places that fewer people open. The main ones do not wait for their code. */
export { HubKindPostsPage } from '../kindPosts/HubKindPostsPage';
export { HubLivePage } from '../live/LiveListPage';
export { HubAlertsPage } from './HubAlertsPage';
export { HubPicksPage } from './HubPicksPage';
