import type { ChatGroup } from './useChatGroup';

/** The AI niche helps with prompts in a group of this name. */
export const isClinic = ({ community, group }: ChatGroup) =>
  community?.niche === 'ai_tools' && /clinic|क्लिनिक/i.test(group?.name ?? '');
