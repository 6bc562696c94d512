/** A browser never pays through Google Play. */
export const PlayHosts = () => null;
