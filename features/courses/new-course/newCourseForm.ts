/*
 * Defines what the new-course screen edits, its starting values, and how it becomes a request
 * body. The form keeps the inputs of every access and expiry mode side by side, and `createBody`
 * picks those of the chosen mode. That lets somebody switch modes back and forth without losing
 * entries.
 */
import type { CourseChange } from '@/contract/courseWrites';
import { endOfDay } from '@/kit/dates/dayEdges';

import type { CourseExpiryMode } from '../settings/accessSpan';

export type CourseAccessMode = 'paid' | 'included' | 'free';

export interface NewCourseForm {
  title: string;
  description: string;
  details: string;
  coverAssetId: string | null;
  /** The picked file, for the preview. */
  uri: string | null;
  access: CourseAccessMode;
  pricePaise: number;
  planProductIds: string[];
  expiry: CourseExpiryMode;
  /**
   * Kept as typed text; `createBody` turns it into a number.
   */
  expiryDays: string;
  expiryDate: string;
  devices: number;
  certificateEnabled: boolean;
  watermark: boolean;
  allowPdfDownload: boolean;
  languages: string[];
  communityIds: string[];
}

export const blankCourseForm = (communityId: string): NewCourseForm => ({
  title: '',
  description: '',
  details: '',
  coverAssetId: null,
  uri: null,
  access: 'paid',
  pricePaise: 0,
  planProductIds: [],
  expiry: 'forever',
  expiryDays: '90',
  expiryDate: '',
  devices: 2,
  certificateEnabled: true,
  watermark: true,
  allowPdfDownload: true,
  languages: [],
  communityIds: [communityId],
});

/** Leaves out what is not filled in. */
export function createBody(form: NewCourseForm): CourseChange & { title: string } {
  const { access, coverAssetId, expiry, languages, planProductIds, pricePaise } = form;
  const description = form.description.trim();
  // False for the other expiry modes, so the spread below adds nothing.
  const accessEndsAt = expiry === 'date' && endOfDay(form.expiryDate);
  // Limits are brought into range here: `devices` 0 becomes 2, 9 becomes 5 and -1 becomes 1. For
  // days, '30' gives 30, '' or '0' falls back to 90, and '-3' becomes 1. Empty details are sent as
  // null, while an empty description is left out.
  return {
    title: form.title.trim(),
    ...(description && { description }),
    details: form.details.trim() || null,
    certificateEnabled: form.certificateEnabled,
    watermark: form.watermark,
    allowPdfDownload: form.allowPdfDownload,
    deviceLimit: Math.min(5, Math.max(1, form.devices || 2)),
    ...(languages.length > 0 && { languages }),
    ...(coverAssetId && { coverAssetId }),
    ...(access === 'paid' && pricePaise > 0 && { price: { pricePaise, billingRoute: 'psp' } }),
    ...(access === 'included' && planProductIds.length > 0 && { planProductIds }),
    ...(expiry === 'days' && { expiresAfterDays: Math.max(1, Number(form.expiryDays) || 90) }),
    ...(accessEndsAt && { accessEndsAt }),
  };
}
