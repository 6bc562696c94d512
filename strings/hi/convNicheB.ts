/*
 * Collects Hindi text for a second set of topic screens: recipes, a shopping list, activity kits,
 * patterns and lookbooks. Each group stands alone, so the recurring booking subtitle is repeated
 * wherever it is needed.
 */
import type { convNicheB as en } from '../en/convNicheB';
import type { HindiOf } from '../HindiOf';

/**
 * In buyParent06, {0} and {1} are the lower and upper ages of the children. The ₹999 free delivery
 * limit there is written into the sentence, so changing the limit means editing this text too. In
 * buyCook02, {0} is the number of recipes being searched.
 */
export const convNicheB: HindiOf<typeof en> = {
  buyDiet06: {
    titleRecipes: 'रेसिपी',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposeFreeForMembers: 'सदस्यों के लिए मुफ़्त, और रोज़ के लिए आसान।',
    chipAll: 'सभी',
    chipBreakfast: 'नाश्ता',
    chipLunch: 'दोपहर का खाना',
    chipPCOSFriendly: 'PCOS के लिए',
  },
  buyCook02: {
    titleRecipes: 'रेसिपी',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposeEveryRecipe: 'यहाँ शेयर की गई हर रेसिपी।',
    spanSearch0Recipes: '{0} रेसिपी में खोजें',
  },
  buyCook05: {
    titleShoppingList: 'सामान की लिस्ट',
    subRecipes0: 'रेसिपी · {0}',
    labelMoreOptions: 'और',
    purposeFromTheRecipes: 'आपकी चुनी रेसिपी से। जो बैग में आ गया, उस पर टिक करें।',
    actionClearTicked: 'टिक वाले हटाएँ',
    actionShareToWhatsApp: 'WhatsApp',
  },
  buyParent06: {
    titleActivityKits: 'एक्टिविटी किट',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    labelCart: 'आपका बैग',
    purposeEverythingForA: '{0} से {1} साल के बच्चों की बारिश वाली दोपहर का पूरा सामान।',
    noteFreeDeliveryOver: '₹999 से ऊपर डिलीवरी मुफ़्त।',
  },
  buyArts04: {
    titlePatterns: 'पैटर्न',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposePrintTraceAnd: 'प्रिंट करें, उतारें और अपने ढंग से बनाएँ।',
    noteForYourOwn: 'ये आपके अपने इस्तेमाल के लिए हैं। फ़ाइलें न बेचें, न आगे भेजें।',
  },
  buyStyle05: {
    titleLookbooks: 'लुकबुक',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    labelCart: 'आपका बैग',
    purposePDFGuidesWith: 'हर दिन के पहनावे की PDF गाइड।',
    noteWantItExplained: 'अपनी अलमारी के हिसाब से समझना है? कॉल बुक करें।',
  },
};
