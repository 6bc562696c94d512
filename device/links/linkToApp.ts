import { createURL } from 'expo-linking';

/** The address by which another app opens this page of ours. */
export const linkToApp = (path: string) => createURL(path);
