/** For screens that offer Hindi. Its texts are there, or come once Hindi is chosen: nothing to do ahead. */
export const usePreloadHindi = () => undefined;
