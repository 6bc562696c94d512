import type { Page } from 'playwright-core';

import type { PersonName } from './people';

/** One page of the app as someone of the demo world sees it. */
export interface Picture {
  /** Its address, or how to find it with the person's token. */
  route: string | ((ask: AskAs) => string | Promise<string>);
  /** Who looks at it; nobody is signed in without this. */
  as?: PersonName;
  /** What the person does before the picture is taken: open a sheet, type a text. */
  act?: (page: Page) => Promise<void>;
}

export interface AskAs {
  api: string;
  token: string;
}

/** The pictures of one area by name; the name is also the name of the file. */
export type Pictures = Record<string, Picture>;
