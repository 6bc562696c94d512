/**
 * Gives the Hindi wording of a refusal, keyed by its exact English text.
 */
export const socialInHindi = {
  'Connect this account first': 'पहले यह अकाउंट जोड़ें',
};
