// What the router wants to have at hand though the app never shows it.

/** Writes into a page's head. */
exports.HelmetProvider = ({ children }) => children;
exports.Helmet = () => null;

/** Lists all addresses. */
exports.Sitemap = () => null;
exports.getNavOptions = () => ({});
