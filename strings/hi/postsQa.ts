import type { postsQaEn } from '../en/postsQa';

export const postsQaHi: typeof postsQaEn = {
  quote: 'उद्धरण दें',
  quoteMeta: 'इन शब्दों के साथ जवाब दें',
  emptyEdit: 'टिप्पणी खाली नहीं हो सकती। कुछ लिखें, या रद्द करें।',
};
