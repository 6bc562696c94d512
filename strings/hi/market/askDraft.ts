import type { askDraft as en } from '../../en/market/askDraft';

export const askDraft: typeof en = (order) => `${order} के बारे में: `;
