import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The system's Chromium: named by the setting CHROMIUM, else found, else installed. */
export async function launchChromium(): Promise<Browser> {
  return chromium.launch({ ...findChromium(), args: ['--no-sandbox'] });
}

/** Runs before all browser tests: two that install it at once would stand in each other's way. */
export function setup(): void {
  findChromium();
}

function findChromium(): LaunchOptions {
  const executablePath = process.env.CHROMIUM || onPath(NAMES) || downloaded() || install();
  if (executablePath) return { executablePath };
  // where no browser lies on the path
  if (process.platform === 'darwin') return { channel: 'chrome' };
  if (process.platform === 'win32') return { channel: 'msedge' };
  throw new Error(
    'no Chromium: install the package "chromium", on Ubuntu by "npx playwright-core install --with-deps chromium", or name the program in CHROMIUM',
  );
}

/** The Chromium that playwright-core downloads when asked to. */
function downloaded(): string | null {
  try {
    const file = chromium.executablePath();
    return isProgram(file) ? file : null;
  } catch {
    // it has none for this kind of machine
    return null;
  }
}

function onPath(names: readonly string[]): string | null {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name);
      if (isProgram(file)) return file;
    }
  }
  return null;
}

function isProgram(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Needs root on Debian; Ubuntu, which looks like Debian, has no such package. */
function install(): string | null {
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return null;
  console.log('installing chromium');
  const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } } as const;
  try {
    execFileSync('apt-get', ['update'], options);
    execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], options);
  } catch (error) {
    console.log(String(error));
  }
  return onPath(NAMES);
}
