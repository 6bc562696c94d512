export const appSettings = {
  languages: { en: 'English', hi: 'हिंदी' },
};
