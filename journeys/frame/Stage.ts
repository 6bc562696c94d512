import { setTimeout as wait } from 'node:timers/promises';

import type { Browser, BrowserContextOptions, Page } from 'playwright-core';

import type { LocaleCode } from '@/contract/account';
import { openBrowser } from '@/scripts/lib/openBrowser';
import { openProfile } from '@/scripts/lib/openProfile';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { signInBrowser } from '@/scripts/lib/signInBrowser';
import type { LoggedRequest } from '@/service/frame/requestLog';
import type { Rule } from '@/service/frame/Rule';
import { type RunningService, startService } from '@/service/startService';

import { START_MS, STEP_MS } from './patience';

interface Opening extends BrowserContextOptions {
  /** Whose phone it is; nobody is signed in without this. */
  as?: PersonName;
  path?: string;
  language?: LocaleCode;
}

/** What one journey plays on: a platform of its own, and a phone for each person who opens the app. */
export class Stage {
  readonly pages: Page[] = [];
  readonly troubles: string[] = [];

  private constructor(
    readonly web: string,
    readonly platform: RunningService,
    private readonly browser: Browser,
  ) {}

  static async set(web: string) {
    const platform = await startService({ port: 0 });
    platform.service.appUrl = web;
    return new Stage(web, platform, await openBrowser(platform.url));
  }

  async openApp({ as, path = '/', language, ...options }: Opening = {}): Promise<Page> {
    const context = await openProfile(this.browser, { viewport: { width: 390, height: 844 }, ...options });
    context.setDefaultTimeout(STEP_MS);
    context.setDefaultNavigationTimeout(START_MS);
    const page = await context.newPage();
    if (as) {
      const place = { api: this.platform.url, web: this.web, on: page };
      await signInBrowser(context, { ...place, person: as, locale: language });
    }
    page.on('pageerror', (error) =>
      this.troubles.push(`${as ?? 'visitor'}: ${error.stack ?? error.message}`),
    );
    page.on('console', (message) => {
      if (message.type() === 'error')
        this.troubles.push(`${as ?? 'visitor'} logged: ${message.text()} ${message.location().url}`);
    });
    this.pages.push(page);
    await page.goto(this.web + path);
    return page;
  }

  /** The calls that reached the platform since the start, or since `forgetCalls`. */
  calls(method: string, path: RegExp | string): LoggedRequest[] {
    return this.platform.service.log.filter(
      (call) =>
        call.method === method &&
        (typeof path === 'string' ? call.path.split('?')[0] === path : path.test(call.path)),
    );
  }

  forgetCalls() {
    this.platform.service.log.splice(0);
  }

  /** Makes the platform answer, delay or drop some calls. */
  rule(rule: Rule) {
    this.platform.service.rules.push(rule);
  }

  /** The same, but the calls wait until the function that this answers is called: meanwhile one can look around. */
  hold(rule: Rule): () => void {
    const { promise, resolve } = Promise.withResolvers<void>();
    this.rule({ ...rule, until: () => promise });
    return resolve;
  }

  clearRules() {
    this.platform.service.rules.splice(0);
  }

  /** Ends a storm; what failed in it is no fault of the app. */
  calm() {
    this.platform.service.storm?.end();
    this.platform.service.storm = null;
    this.troubles.splice(0);
  }

  /** Does what only the platform's operators can do: end sessions, expire tokens, cut sockets. */
  async control(path: string, { person, ...body }: { person?: PersonName; [field: string]: unknown } = {}) {
    const response = await fetch(`${this.platform.url}/_control/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...(person && { phone: signInOf(person).phone }), ...body }),
    });
    if (!response.ok) throw new Error(`${path} answered ${response.status}`);
  }

  /** Waits for something that only the platform sees. */
  async until(holds: () => boolean, limitMs = STEP_MS) {
    for (const end = Date.now() + limitMs; !holds(); await wait(50))
      if (Date.now() > end) throw new Error(`Waited in vain until ${holds}`);
  }

  /** Waits until the platform has had no call for a moment. */
  async quiet(ms = 500) {
    const { log } = this.platform.service;
    for (let seen = -1; seen !== log.length; await wait(ms)) seen = log.length;
  }

  async clear() {
    await this.browser.close();
    await this.platform.stop();
  }
}

/** Journeys by what people do in them. */
export type Journeys = Record<string, (stage: Stage) => Promise<void>>;
