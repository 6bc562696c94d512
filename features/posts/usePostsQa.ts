import { useLocale } from '@/core/locale/useLocale';
import { postsQaEn } from '@/strings/en/postsQa';
import { postsQaHi } from '@/strings/hi/postsQa';

/** The few texts of quotes and of the comment editor; they are there before the rest of a language is. */
export const usePostsQa = () => (useLocale() === 'hi' ? postsQaHi : postsQaEn);
