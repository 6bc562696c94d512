/** The home tab and the layouts around it, as route paths. */
export const HOME_CHAIN = ['index', '(app)/_layout', '(app)/(tabs)/_layout', '(app)/(tabs)/index'] as const;

/** The name of a route's file, as the router has it. */
export const routeFile = (path: string) => `./${path}.tsx`;
