import { API_URL } from '@/core/api/apiUrl';
import { afterFirstPaint } from '@/core/boot/firstPaint';
import { appInfo } from '@/device/appInfo';
import { onAppState } from '@/device/appState';

import { PROBE_TICK_MS } from './createLaunchProbe';
import type { LaunchMeasures } from './LaunchMeasures';
import { probeEnd, probePainted, probeStart, probeTick } from './launchProbe';

export const PROBE_WINDOW_MS = 60_000;

export interface LaunchReport extends LaunchMeasures {
  kind: 'launch';
  /** What ended the measuring: its time was up, or the person left. */
  why: 'window' | 'background';
  platform: 'android';
  appVersion: string | null;
  build: string | null;
  device: string | null;
  os: string | null;
}

/** Sends one report about this launch. It names nobody, and is lost when it does not arrive. */
function send(why: LaunchReport['why']) {
  const measures = probeEnd();
  if (!measures) return;
  const { version, configuredVersion, build, device, os } = appInfo;
  const report: LaunchReport = {
    kind: 'launch',
    why,
    platform: 'android',
    appVersion: version ?? configuredVersion,
    build,
    device,
    os,
    ...measures,
  };
  fetch(`${API_URL}/v1/client-diagnostics`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(report),
    keepalive: true,
  }).catch(() => undefined);
}

/** Measures the launch from here on, and reports it a minute after the first paint or when the app is left. */
export function startLaunchReport() {
  probeStart();
  const ticking = setInterval(probeTick, PROBE_TICK_MS);
  const end = (why: LaunchReport['why']) => {
    clearInterval(ticking);
    send(why);
  };
  void afterFirstPaint().then(() => {
    probePainted();
    setTimeout(end, PROBE_WINDOW_MS, 'window');
    const stop = onAppState((state) => {
      if (state === 'active') return;
      stop();
      end('background');
    });
  });
}
