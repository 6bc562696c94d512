export { en } from './en';
export { merge as layOver } from './merge';

/** An installed app holds all its texts from the start. */
export const loadEnglish = async (): Promise<void> => undefined;
