export const quickSignIn = {};
