/** Whether flags can be written as letters. */
export const drawsFlags = () => true;
