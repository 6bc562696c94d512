export const langSoon = 'और भाषाएँ जल्द आएँगी।';
