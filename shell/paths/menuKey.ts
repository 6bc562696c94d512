/*
 * Finds which menu row to mark for the page that is open. The community is cut off the path, and
 * the rest is tried against one of two ordered tables, one for staff and one for members. The same
 * page can belong to different rows: "/referrals" is a row of its own for staff and part of
 * "credits" for members.
 */
import { useIsStaff } from './useIsStaff';
import { beginningWith, exactly, toolPathOf } from './pathForms';

/**
 * A pattern and the key of its row. Narrow patterns have to stand before wide ones:
 * "events/manage/bookings" would be lost behind "events/manage".
 */
type Rows = readonly (readonly [RegExp, string])[];

/**
 * Matches by prefix, without regard to where a segment ends, and the key is the path itself unless
 * another is given.
 */
const under = (path: string, key = path) => [beginningWith(`/${path}`), key] as const;
/**
 * For the page alone, so that "/share" does not take in "/share-to-groups".
 */
const at = (path: string, key = path) => [exactly(`/${path}`), key] as const;

/** The first row that fits decides. */
const staffRows: Rows = [
  under('earnings'),
  under('insights'),
  under('events/manage/bookings', 'bookings'),
  under('renewals'),
  under('market/manage/new-bundle', 'bundles'),
  under('top-members'),
  under('events/manage', 'events'),
  under('growth/brand-deals', 'brand-deals'),
  under('growth/share-card', 'share-card'),
  at('share'),
  under('import'),
  under('referrals'),
  under('growth/challenges', 'challenges'),
  under('market/manage/picks', 'picks'),
  under('growth/giveaways', 'giveaways'),
  under('intake'),
  under('tasks'),
  under('alerts', 'alert-posts'),
  under('submissions', 'tasks'),
  under('automations/replies', 'auto-replies'),
  at('growth/social', 'social'),
  under('automations/alerts', 'alerts'),
  under('automations/at-risk', 'at-risk'),
  at('verification'),
  under('growth/protection', 'protection'),
  under('growth/compliance', 'compliance'),
  under('growth/audit', 'audit'),
  under('integrations'),
  under('reports'),
  under('growth/summary', 'summary'),
  under('settings'),
  under('growth/plan', 'plan'),
  at('help'),
  under('moderation-queue', 'requests'),
  under('delete-account'),
  at('appearance'),
  at('growth/settings', 'app-settings'),
  at('profile'),
];

/**
 * The slash in "invoices/" is needed: "/invoices/i1" marks "purchases", while "/invoices" marks
 * nothing.
 */
const memberRows: Rows = [
  under('purchases'),
  under('saved'),
  under('credits'),
  under('referrals', 'credits'),
  under('invoices/', 'purchases'),
  at('help'),
  under('notification-preferences', 'notifications'),
  under('privacy'),
  under('language'),
  under('devices'),
  under('delete-account', 'delete'),
  at('profile'),
  under('growth/my-page', 'link-page'),
  under('growth/page-preview', 'link-page'),
  at('growth/links', 'link-page'),
];

/** The row of the menu that a page belongs to. */
export function menuKey(path: string, staff: boolean) {
  // "/community/c1/events/manage/bookings/b1" becomes "/events/manage/bookings/b1" and gives
  // "bookings". A path that fits no row gives undefined.
  const tool = toolPathOf(path);
  return (staff ? staffRows : memberRows).find(([form]) => form.test(tool))?.[1];
}

export const useMenuKey = (path: string) => menuKey(path, useIsStaff());
