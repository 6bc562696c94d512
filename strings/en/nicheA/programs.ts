/*
 * Joins the wording for running and for following a program, and adds the free preview.
 */
import { runWords } from '../programs/follow';
import { manageRun } from '../programs/manage';

export const programs = {
  ...manageRun,
  ...runWords,
  // Null and 0 both leave the minutes out.
  freeToWatch: (minutes: number | null) => (minutes ? `Free to watch · ${minutes} min` : 'Free to watch'),
  watch: 'Watch',
};
