/** The phone has the code of every screen from the start: there is nothing to load. */
const loaded = () => Promise.resolve<unknown>(undefined);

export const setRouteFiles: (files: readonly string[], loadFile: (file: string) => unknown) => void = loaded;

export const loadFiles: (files: readonly string[]) => Promise<unknown> = loaded;

/** Loads what a path shows, and the layouts around it. */
export const loadRouteCode: (path: string) => Promise<unknown> = loaded;
