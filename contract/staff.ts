/** What a creator lets a member of the team do. */
export type StaffPermission =
  | 'posts.manage'
  | 'members.manage'
  | 'moderation.review'
  | 'moderation.rules'
  | 'courses.manage'
  | 'products.manage'
  | 'orders.manage'
  | 'settings.manage'
  | 'inbox.manage'
  | 'consult.manage'
  | 'submissions.review'
  | 'programs.manage';

export type StaffRole = 'moderator' | 'content_manager';
