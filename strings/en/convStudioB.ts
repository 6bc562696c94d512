import { manageMem04 } from './convStudioB/manageMem04';

export const convStudioB = { manageMem04 };
