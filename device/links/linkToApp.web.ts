export const linkToApp = (path: string) => window.location.origin + path;
