import { chatTime } from '@/core/format/chatTime';

let sentAt: string | null = null;

export const noteCodeSent = (at = new Date().toISOString()) => void (sentAt = at);

/** When the last code went out, as people say it; empty before the first one. */
export const codeSentTime = () => (sentAt ? chatTime(sentAt) : '');
