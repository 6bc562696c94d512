import { showToast } from '@/kit/dialogs/showToast';

export const toastDone = (text: string) => showToast(text, { icon: 'check', tone: 'done' });
export const toastFailed = (error: Error) => showToast(error, { icon: 'alert', tone: 'failed' });
