import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const root = new URL('..', import.meta.url);

/** Installs the packages when they are missing or older than the lock file. */
export function installMissing() {
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { cwd: root, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

function isInstalled() {
  try {
    const wanted = packagesOf('package-lock.json');
    const present = packagesOf('node_modules/.package-lock.json');
    return Object.entries(wanted).every(
      ([path, p]) => p.optional || path === '' || present[path]?.version === p.version,
    );
  } catch {
    return false;
  }
}

const packagesOf = file => JSON.parse(readFileSync(new URL(file, root), 'utf8')).packages;
