import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createRequire, isBuiltin } from 'node:module';

const root = new URL('..', import.meta.url);

/** Node.js brings one since 22.13, and then no package has to be compiled. */
const bringsSqlite = isBuiltin('node:sqlite');

/** Installs the packages when they are missing or older than the lock file. */
export function installMissing() {
  if (isInstalled() && hasSqlite()) return;
  console.log('Installing packages …');
  const scripts = bringsSqlite ? ' --ignore-scripts' : '';
  const { status } = spawnSync(`npm ci --no-audit --no-fund${scripts}`, {
    cwd: root,
    stdio: 'inherit',
    // Where npm is a script for a shell, as on Windows, only that finds it.
    shell: true,
  });
  if (status !== 0) process.exit(status ?? 1);
  if (hasSqlite()) return;
  console.error(
    `Node.js ${process.versions.node} has no SQLite of its own, and better-sqlite3 could be neither downloaded nor ` +
      'compiled here. Node.js 22.13 and newer do without it.',
  );
  process.exit(1);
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

function hasSqlite() {
  if (bringsSqlite) return true;
  try {
    const Database = createRequire(import.meta.url)('better-sqlite3');
    new Database(':memory:').close();
    return true;
  } catch {
    return false;
  }
}
