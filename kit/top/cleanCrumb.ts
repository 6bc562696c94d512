/** A line that says where a screen sits, without the separators that missing parts leave behind. */
export function cleanCrumb(text: string | null | undefined) {
  const crumb = (text ?? '')
    .replace(/^[\s·.]+/, '')
    .replace(/[\s·]+$/, '')
    .replace(/\s·(?:\s+·)+\s*/g, ' · ');
  return /[\p{L}\p{N}]/u.test(crumb) ? crumb : null;
}
