export const convHome = {};
