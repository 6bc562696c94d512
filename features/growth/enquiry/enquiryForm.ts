/*
 * Holds the rules of an enquiry without any React: its empty state, the budget bands, the checks
 * and the request body. `useEnquiry` runs the checks on each render and builds the body when it
 * sends.
 */
import type { NewEnquiry } from '@/contract/brands';
import { cleanGstin, gstinLooksRight } from '@/core/format/gstin';

export const emptyEnquiry = { brandName: '', contactName: '', contactEmail: '', brief: '', gstin: '' };
export type EnquiryText = typeof emptyEnquiry;

/** What a brand can choose from; the first stands for no budget yet. */
export const BANDS = [
  { key: 'open', rupees: 0 },
  { key: 'small', rupees: 5_000 },
  { key: 'middle', rupees: 15_000 },
  { key: 'large', rupees: 50_000 },
  { key: 'huge', rupees: 150_000 },
] as const;
export type Band = (typeof BANDS)[number]['key'];

const E_MAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/**
 * True means wrong. A blank `gstin` is fine, but one that is filled in must look right.
 */
export const problemsOf = ({ brandName, contactEmail, brief, gstin }: EnquiryText) => ({
  brandName: !brandName.trim(),
  contactEmail: !E_MAIL.test(contactEmail.trim()),
  brief: !brief.trim(),
  gstin: Boolean(gstin.trim()) && !gstinLooksRight(gstin),
});
export type ProblemField = keyof ReturnType<typeof problemsOf>;

/** Only an amount above 0 is a budget. */
export function enquiryBody(text: EnquiryText, rupees: number): Omit<NewEnquiry, 'requestKey'> {
  // Blank optional values are left out of the body instead of being sent as empty strings.
  const contactName = text.contactName.trim();
  const gstin = cleanGstin(text.gstin);
  return {
    brandName: text.brandName.trim(),
    ...(contactName && { contactName }),
    contactEmail: text.contactEmail.trim(),
    brief: text.brief.trim(),
    budgetPaise: rupees > 0 ? Math.round(rupees * 100) : null,
    ...(gstin && { gstin }),
  };
}
