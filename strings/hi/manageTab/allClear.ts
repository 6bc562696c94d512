export const allClear = 'यहाँ अभी कुछ नहीं है';
