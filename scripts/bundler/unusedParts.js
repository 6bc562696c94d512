// What the router wants to have at hand though the app never shows it.

/** Writes into a page's head. */
exports.HelmetProvider = ({ children }) => children;
exports.Helmet = () => null;

/** Lists all addresses. */
exports.Sitemap = () => null;
exports.getNavOptions = () => ({});

/** Every stack of the app names the kit's header. */
exports.Header = () => null;

/** The phone's own tabs and screens. */
exports.isNativeTabTrigger = () => false;
exports.initScreensFeatureFlags = () => undefined;

/** Hears of links in pages that an app shows. */
exports.useDomComponentNavigation = () => undefined;

/** Tells a developer that a page is on its way. */
exports.ToastWrapper = () => null;
exports.Toast = () => null;
