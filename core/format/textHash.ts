/** A number that stays the same for the same text, for colours that stay with a person. */
export function textHash(text: string) {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (hash * 31 + text.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
