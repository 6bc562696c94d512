export const archivedNote = 'This group is archived. You can read it, but nobody can post.';
