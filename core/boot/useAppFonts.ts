const READY = [true, null] as const;

/** The fonts come with the package, and with the page's own style sheet on the web: nothing to load here. */
export const useAppFonts = (): readonly [loaded: boolean, error: Error | null] => READY;
