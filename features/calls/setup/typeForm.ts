/*
 * Converts a call type to the text fields of its form and back. typeFormOf fills the form, and
 * readTypeForm checks it and returns either the fields to save or the first reason against it.
 */
import type { BookingType, BookingTypeFields } from '@/contract/bookings';
import { fromPaise, typedPaise } from '@/core/format/money';
import { meetingLinkProblem, normalizeLink } from '@/kit/richText/webLinks';

/**
 * The ellipsis counts as well: cutBlurb keeps at most 139 characters and adds one.
 */
export const BLURB_MAX = 140;

/**
 * Null gives the starting values of a new type, a video call of 20 minutes.
 */
export const typeFormOf = (type: BookingType | null) => ({
  title: type?.title ?? '',
  duration: String(type?.durationMinutes ?? 20),
  mode: type?.mode ?? 'video',
  price: fromPaise(type?.pricePaise),
  link: type?.meetingUrl ?? '',
  details: type?.details ?? '',
  description: type?.description ?? '',
});

export type TypeForm = ReturnType<typeof typeFormOf>;

/**
 * Text that is no number gives NaN, which becomes 0 and so fails the lower limit in readTypeForm.
 */
export const minutesOf = (text: string) => Math.round(Number(text)) || 0;

/** No link is fine. */
export const isBadLink = (text: string) => (meetingLinkProblem(text) ?? 'empty') !== 'empty';

/** What to save, or the name of the text that says why not. */
export function readTypeForm(
  form: TypeForm,
): BookingTypeFields | 'needName' | 'needMinutes' | 'needPrice' | 'badLink' {
  const [title, durationMinutes, pricePaise] = [
    form.title.trim(),
    minutesOf(form.duration),
    typedPaise(form.price),
  ];
  if (!title) return 'needName';
  if (durationMinutes < 5 || durationMinutes > 240) return 'needMinutes';
  // Zero is allowed and means a free call. From 1 to 99 paise is refused, so the lowest paid price
  // is 100 paise, or one rupee.
  if (pricePaise === null || (pricePaise > 0 && pricePaise < 100)) return 'needPrice';
  if (isBadLink(form.link)) return 'badLink';
  const { mode, details } = form;
  return {
    title,
    description: form.description.trim(),
    durationMinutes,
    mode,
    meetingUrl: normalizeLink(form.link),
    pricePaise,
    details,
  };
}

/** A text that is too long ends with its last whole word. */
export const cutBlurb = (text: string) =>
  text.length > BLURB_MAX ? `${text.slice(0, BLURB_MAX - 1).replace(/\s+\S*$/, '')}…` : text;
