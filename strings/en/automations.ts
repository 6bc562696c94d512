import { atRisk } from './automations/atRisk';

export const automations = { atRisk, quote: (text: string) => `“${text}”` };
