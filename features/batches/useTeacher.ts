import { useNicheExample } from '@/shell/niche/useNicheExample';

/** What a teacher is called here, in the middle of a sentence: "coach". */
export const useTeacher = () => useNicheExample()('teacher').toLowerCase();
