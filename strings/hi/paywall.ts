import type { paywall as en } from '../en/paywall';
import type { HindiOf } from '../HindiOf';

export const paywall: HindiOf<typeof en> = {
  marketRisk: (registration) =>
    `सिक्योरिटीज़ में निवेश बाज़ार के जोखिमों के अधीन है।${registration ? ` SEBI RA ${registration}।` : ''} केवल शिक्षा के लिए, सलाह नहीं।`,
  lastSetup: (date) => `पिछली पोस्ट ${date} को`,
};
