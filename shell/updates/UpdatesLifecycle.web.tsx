/** A page gets its new versions from its host: see `WebUpdatePrompt`. */
export const UpdatesLifecycle = () => null;
