// Installs what is missing before another script runs. A new machine has only its own Node and npm, so this file uses
// nothing else.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findChromium } from './findChromium.mjs';

const INSTALLED_MARK = 'node_modules/.installed-lockfile';

/**
 * @param {string} command
 * @param {string[]} words
 */
function run(command, ...words) {
  const { status } = spawnSync(command, words, { stdio: 'inherit' });
  if (status !== 0) {
    process.exit(status ?? 1);
  }
}

function installPackages() {
  const lockfile = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(INSTALLED_MARK) && readFileSync(INSTALLED_MARK, 'utf8') === lockfile) {
    return;
  }
  console.log('Installing the packages of the project…');
  run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel=error');
  writeFileSync(INSTALLED_MARK, lockfile);
}

function installChromium() {
  if (findChromium()) {
    return;
  }
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) {
    console.error('The tests need a browser: install Chromium, or set CHROMIUM to where it is.');
    process.exit(1);
  }
  console.log('Installing Chromium…');
  run('apt-get', 'update', '-qq');
  run('apt-get', 'install', '-y', '-qq', 'chromium-headless-shell');
}

installPackages();
if (process.argv.includes('--browser')) {
  installChromium();
}
