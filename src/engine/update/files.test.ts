/*
 * Holds the disk store and the memory store to one contract by running the same tests on both.
 * Each store lives through the whole run, so its storage folder is emptied and refilled with three
 * files before every test. Names are relative to the store's own writablePath.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { MemoryFiles } from './memoryFiles';
import { NodeFiles } from './nodeFiles';

const onDisk = new NodeFiles();
afterAll(() => onDisk.remove(onDisk.root));

describe.each([
  ['on disk', onDisk],
  ['in memory', new MemoryFiles()],
])('files %s', (_, files) => {
  const at = (name: string) => files.writablePath + name;
  const text = (name: string) => files.read(at(name)) && new TextDecoder().decode(files.read(at(name))!);
  const names = (folder: string) =>
    files
      .list(at(folder))
      .map(path => path.slice(files.writablePath.length))
      .sort();

  beforeEach(() => {
    files.remove(files.writablePath);
    // The folder ab begins with the same letter as a, so a listing that compared bare prefixes
    // would wrongly count ab/3 as part of a.
    for (const name of ['a/1', 'a/b/2', 'ab/3']) files.write(at(name), new TextEncoder().encode(name));
  });

  it('lists a folder with all below it, and nothing of its neighbours', () => {
    expect(names('a')).toEqual(['a/1', 'a/b/', 'a/b/2']);
    expect(names('a/')).toEqual(names('a'));
    expect(names('none')).toEqual([]);
  });

  it('tells files, folders and nothing apart', () => {
    expect(['a/1', 'a/b', 'a/b/', 'none'].map(name => files.exists(at(name)))).toEqual([
      true,
      true,
      true,
      false,
    ]);
    expect([text('a/1'), text('a/b'), text('none')]).toEqual(['a/1', null, null]);
  });

  it('moves a folder into the place of another', () => {
    expect(files.rename(at('a/'), at('ab/'))).toBe(true);
    expect(names('')).toEqual(['ab/', 'ab/1', 'ab/b/', 'ab/b/2']);
    // The first move left nothing at a, so this one has to fail before it clears ab.
    expect(files.rename(at('a'), at('ab'))).toBe(false);
    expect(text('ab/b/2')).toBe('a/b/2');
  });
});
