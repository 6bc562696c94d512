/**
 * Turns a role key into its English label; content_manager must be looked up with the underscore.
 */
export const roles = { owner: 'Owner', moderator: 'Moderator', content_manager: 'Content manager' };
