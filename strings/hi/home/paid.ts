export const paid = 'पेड';
