/**
 * Hindi label inviting the user to look inside.
 */
export const seeInside = 'अंदर देखें';
