import type { seller as en } from '../../en/market/seller';
import type { HindiOf } from '../../HindiOf';

export const seller: HindiOf<typeof en> = {
  newProduct: 'नया प्रोडक्ट',
  digitalMeta: 'डिजिटल',
  left: (stock, label) => `${label} में ${stock} बचे`,
  variants: (count) => `${count} वेरिएंट`,
  inStock: (stock) => `स्टॉक में ${stock}`,
  automatic: 'अपने आप लगने वाली छूट',
  everyone: 'सभी',
  planMembers: (plan) => `${plan} के सदस्य`,
  anyPaidPlan: 'कोई भी पेड प्लान',
  used: (count) => `${count} बार इस्तेमाल`,
  archived: 'आर्काइव में',
  archive: 'आर्काइव करें',
  restore: 'फिर चालू करें',
  archiveCodeConfirm: (code) => `${code} अब काम नहीं करेगा। आप इसे बाद में फिर चालू कर सकते हैं।`,
  restoreCodeConfirm: (code) => `${code} फिर से इस्तेमाल हो सकेगा।`,
  steps: { paid: 'पेमेंट हुआ', packed: 'पैक हुआ', shipped: 'भेज दिया', delivered: 'पहुँच गया' },
  createShipment: 'कूरियर बुक करें',
  createShipmentNote: 'आपके Shiprocket खाते से पिकअप बुक होगा और ट्रैकिंग नंबर अपने आप भर जाएगा।',
};
