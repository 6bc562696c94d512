import type { FileAnswer } from './call';

interface CardCall {
  get: {
    query: {
      size?: 'portrait' | 'square' | 'story' | 'link';
      lang?: 'en' | 'hi';
      look?: 'light' | 'dark';
    };
    answer: FileAnswer;
  };
}

/** Pictures that the product's web host draws. They have addresses of their own, outside the API. */
export interface WebHostEndpoints {
  '/{handle}/card': CardCall;
  '/{handle}/work-with-me/card': CardCall;
  '/{handle}/{slug}/{id}/card': CardCall;
  '/j/{code}/card': CardCall;
  '/niche-pic/{file}': { get: { answer: FileAnswer } };
}
