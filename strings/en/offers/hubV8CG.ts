export const hubV8CG = {};
