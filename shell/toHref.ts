import type { Href } from 'expo-router';

/** A path of the app that was kept as text, as the router takes it. */
export const toHref = (path: string) => path as Href;
