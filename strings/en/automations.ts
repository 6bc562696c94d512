import { atRisk } from './automations/atRisk';

export const automations = { atRisk };
