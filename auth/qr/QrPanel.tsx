export const QrPanel = () => null;
