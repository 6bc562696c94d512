/** From this moment on a post counts as archived. */
export const isArchivedPost = (archiveAt: string | null | undefined, now: number = Date.now()) =>
  Boolean(archiveAt) && new Date(archiveAt ?? '').getTime() <= now;
