import { forgetPrivatePictures } from './privatePictures';

/** The browser keeps films by its own rules. */
export const limitVideoCache = async (_bytes: number) => undefined;
export const videoCacheBytes = () => 0;
export const clearVideoCache = async () => undefined;

export const clearPictureCaches = async (): Promise<unknown> => forgetPrivatePictures();
