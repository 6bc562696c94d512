import type { integrations as en } from '../en/integrations';
import type { HindiOf } from '../HindiOf';

export const integrations: HindiOf<typeof en> = {
  noPlans: 'आपके प्लान बेचने वाला कोई दूसरा ऐप अभी जुड़ा नहीं है। जुड़ने के बाद आप यहाँ चुनेंगे कि कौन-सा प्लान क्या खोलता है।',
};
