/*
 * Builds the link to a community's consult place, or to one page under it when a page is given.
 */
import { toHref } from '@/shell/toHref';

export const consultHref = (communityId: string, page = '') =>
  toHref(`/community/${communityId}/consult${page && `/${page}`}`);
