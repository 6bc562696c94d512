/** A browser does not tell whether a map app took a link. */
export const openMapApp = async (_link: string): Promise<boolean> => false;
