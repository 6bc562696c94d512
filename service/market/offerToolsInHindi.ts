export const offerToolsInHindi = {
  'A code has 3 to 24 letters or digits': 'कोड में 3 से 24 अक्षर या अंक होते हैं',
  'You have a discount with this code already': 'इस कोड की छूट आपके पास पहले से है',
  'This date cannot be used': 'यह तारीख़ नहीं चल सकती',
  'This is not a web link': 'यह वेब लिंक नहीं है',
  'This page could not be read': 'यह पेज पढ़ा नहीं जा सका',
  'A poll takes two to four options': 'पोल में दो से चार विकल्प होते हैं',
};
