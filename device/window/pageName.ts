/** Phones call the app by its name, whatever page is open. */
export const namePage = (_title: string) => () => undefined;
