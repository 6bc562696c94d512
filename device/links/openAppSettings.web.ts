/** No page may open a browser's settings. */
export const openAppSettings = async () => false;
