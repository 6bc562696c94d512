/** The page brings its own cover. */
export const keepSplash = () => undefined;

export const hideSplash = () => document.getElementById('zm-splash')?.remove();
