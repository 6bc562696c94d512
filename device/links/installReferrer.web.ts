/** A web page is not installed. */
export const installReferrer = async (): Promise<string> => '';
