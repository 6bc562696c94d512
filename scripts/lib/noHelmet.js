/** Stands in for the package that writes into a page's head: the router wraps the app in it, and nobody uses it. */
exports.HelmetProvider = ({ children }) => children;
exports.Helmet = () => null;
