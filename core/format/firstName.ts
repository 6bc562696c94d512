const honorifics = new Set(
  (
    'dr doctor mr mrs ms miss prof professor shri sri smt kumari ' +
    'acharya pandit pt guru sir coach chef ca adv ' +
    'डॉ डॉक्टर श्री श्रीमती कुमारी आचार्य पंडित पं गुरु'
  ).split(' '),
);

/** How people are greeted: "Dr. Asha Rao" is Asha, and "S. Raman" Raman. "Member 4821" has no other name. */
export function firstName(fullName: string | null | undefined) {
  if (fullName && /^Member \d+$/.test(fullName)) return fullName;
  const words = fullName?.split(' ').filter(Boolean) ?? [];
  const isName = (word: string) =>
    word.length > 1 && !word.endsWith('.') && !honorifics.has(word.toLowerCase());
  return words.find(isName) ?? words[0] ?? '';
}
