export const myCommunities = {};
