// Installs what is missing before another script runs. A new machine has only its own Node and npm, so this file uses
// nothing else.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './findChromium.mjs';

/**
 * The mark lies inside `node_modules`, so deleting that folder also deletes the mark, and the next
 * run installs again.
 */
const INSTALLED_MARK = 'node_modules/.installed';

/**
 * @param {string} command
 * @param {string[]} words
 */
function run(command, ...words) {
  const { status } = spawnSync(command, words, { stdio: 'inherit' });
  // `status` is null if the command couldn't be started or was ended by a signal, which counts as
  // exit code 1. Callers therefore continue only after a success.
  if (status !== 0) {
    process.exit(status ?? 1);
  }
}

function installPackages() {
  const wanted = createHash('sha256').update(readFileSync('package-lock.json'));
  // Sorted, so that the digest doesn't depend on the order in which the system lists the folder.
  for (const patch of readdirSync('patches').sort()) {
    wanted.update(readFileSync(join('patches', patch)));
  }
  const mark = wanted.digest('hex');
  if (existsSync(INSTALLED_MARK) && readFileSync(INSTALLED_MARK, 'utf8') === mark) {
    return;
  }
  console.log('Installing the packages of the project…');
  run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel=error');
  // Comes last because `npm ci` deletes `node_modules`, and because a failed installation must
  // leave no mark.
  writeFileSync(INSTALLED_MARK, mark);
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
