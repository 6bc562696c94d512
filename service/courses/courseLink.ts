import type { StoredCourse } from './StoredCourse';

/** Links to courses may end in the title instead of the id. The app writes them in the same way. */
export const titleSlug = (title: string) =>
  title
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 60)
    .replace(/-$/, '');

/** Letters, digits and marks that `titleSlug` drops, though they tell titles apart: "C" and "C++". */
const SAYS_MORE = /[+#]|(?![ -\u024F])[\p{L}\p{N}]/u;

/** The course that a link means: by its id, or by its title where that is written in Latin letters. */
export const linkedCourse = (courses: StoredCourse[], id: string) =>
  courses.find((each) => each.id === id) ??
  courses.find(({ title }) => titleSlug(title) === id && !SAYS_MORE.test(title.normalize('NFKD')));

/** By what links ended in earlier, unless several courses would fit. */
export function formerlyLinked(courses: StoredCourse[], id: string) {
  const found = courses.filter(({ title, pastSlugs }) => [titleSlug(title), ...pastSlugs].includes(id));
  return found.length === 1 ? found[0] : undefined;
}
