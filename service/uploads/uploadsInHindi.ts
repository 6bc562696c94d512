/**
 * Hindi for refusals of uploads.ts and the public picture route. Each key has to stay identical to
 * the English text raised there.
 */
export const uploadsInHindi = {
  'The chat storage is full': 'चैट की जगह भर गई है',
  'Today’s uploads are used up': 'आज के अपलोड ख़त्म हो गए',
  'This picture does not exist': 'यह तस्वीर नहीं मिली',
  'The size is missing': 'फ़ाइल का साइज़ नहीं मिला',
  'This upload does not exist': 'यह अपलोड नहीं मिला',
  'This part does not follow the last one': 'अपलोड बीच में टूट गया। फिर से कोशिश करें',
  'This is more than was announced': 'यह फ़ाइल बताए गए साइज़ से बड़ी है',
};
