export const kitRowsB = {};
