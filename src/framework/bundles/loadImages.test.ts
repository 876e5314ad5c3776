/*
 * Checks how pictures from the web and from bundles get onto sprites: who holds a frame, which of
 * several requests wins, and what the node and the callbacks get. The web loader is replaced by a
 * fake that answers after the time set in `delays`, and `pass` lets that time go by, so a test
 * decides the order of arrival. `delays` outlives a test, which is why tests give their own query
 * to the addresses they slow down or fail. Sprites from `newSprite` are collected so that their
 * frames can be given back after the test, when the remote cache must be empty.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Entry, Node, Picture, Sprite } from '#engine';
import * as remote from '#engine/assets/remote';
import { canvas, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { ChannelListID } from '../config/channel';
import { GameConfig } from '../config/gameConfig';
import { loadRemoteImage, loadSmallBg } from './loadImages';
import { _remoteCache, releaseRemoteSpriteFrame, releaseRemoteSpriteFrameByUUID } from './remoteFrames';
import { spriteFrameMaps } from './spriteFrames';

/**
 * 30 by 40, unlike the 50 by 60 of the fake web pictures, so that a node's size tells which kind
 * it got.
 */
const picture = (path: string): Entry => ({
  path,
  kind: 'picture',
  picture: { width: 30, height: 40, source: { svg: '' } },
});

const head = 'http://pictures.test/head.png';

describe('pictures on sprites', () => {
  useHeadlessEngine();
  /** Milliseconds that an address takes; one below 0 can't be had. */
  const delays: Record<string, number> = {};
  // Read before any test runs, because the WeChat test overwrites it and `afterEach` puts it back.
  const { channeltype } = GameConfig;

  beforeEach(() => {
    vi.spyOn(remote, 'loadRemotePicture').mockImplementation((url, done) => {
      // An address without an entry takes 10 ms. An entry of -10 also answers after 10 ms, but
      // with an error and no picture.
      const delay = delays[url] ?? 10;
      const found = delay > 0 ? new Picture(url, 50, 60, { url }) : undefined;
      setTimeout(() => done(found ? null : new Error('gone'), found), Math.abs(delay));
    });
  });
  afterEach(() => {
    vi.restoreAllMocks();
    spriteFrameMaps.clear();
    GameConfig.channeltype = channeltype;
    // The sprites give up their frames before the cache is emptied by address. `splice(0)` also
    // clears the list for the next test.
    for (const sprite of sprites.splice(0)) releaseRemoteSpriteFrame(sprite);
    // The keys are copied first, since releasing takes entries out of the map.
    releaseRemoteSpriteFrameByUUID([..._remoteCache.keys()]);
    expect(_remoteCache.size).toBe(0);
  });

  const sprites: Sprite[] = [];
  const newSprite = () => {
    const node = new Node('head');
    canvas().addChild(node);
    sprites.push(node.addComponent(Sprite));
    return sprites[sprites.length - 1];
  };
  // For a web picture the id is its address, for one of a bundle the bundle's name and the path.
  const shown = (sprite: Sprite) => sprite.frame?.picture.id;

  it('shares one frame between sprites and destroys it after the last one', async () => {
    const [a, b] = [newSprite(), newSprite()];
    loadRemoteImage(a, head);
    loadRemoteImage(b, head);
    await pass(20);
    // This request finds the picture in the cache. The reference that `fetchPicture` takes while
    // it waits is given back, so the frame still counts two sprites and the picture one frame.
    loadRemoteImage(b, head);
    await pass(20);
    const frame = a.frame!;
    expect([b.frame, frame.refCount, frame.picture.refCount]).toEqual([frame, 2, 1]);
    releaseRemoteSpriteFrame(a, true);
    expect([a.frame, b.frame, _remoteCache.size]).toEqual([null, frame, 1]);
    // No sprite shows the frame any more, yet it stays valid in the cache until it is released by
    // its address.
    releaseRemoteSpriteFrame(b);
    expect(frame.isValid).toBe(true);
    releaseRemoteSpriteFrameByUUID([head]);
    expect([frame.isValid, frame.picture.isValid, _remoteCache.size]).toEqual([false, false, 0]);
  });

  it('shows what a sprite was asked for last, whatever arrives last', async () => {
    const sprite = newSprite();
    const [done, failed] = [vi.fn(), vi.fn()];
    Object.assign(delays, { [`${head}?slow`]: 50, [`${head}?none`]: -10 });
    // The first request answers after 50 ms, the second after 10. By then the first is no longer
    // the last one asked for, so its picture and its `done` are both dropped.
    loadRemoteImage(sprite, `${head}?slow`, undefined, false, null, false, done);
    loadRemoteImage(sprite, head);
    await pass(100);
    expect(shown(sprite)).toBe(head);
    // Both requests fail, but only the second is still the latest, so `failed` is called once and
    // the old picture stays.
    loadRemoteImage(sprite, `${head}?none`, undefined, false, null, false, done, failed);
    loadRemoteImage(sprite, `${head}?none`, undefined, false, null, false, done, failed);
    await pass(100);
    expect(shown(sprite)).toBe(head);
    expect([done.mock.calls.length, failed.mock.calls.length]).toEqual([0, 1]);
  });

  it('takes the picture to the node: its size, the scale, then the callback', async () => {
    testBundle('hall', [picture('res/texture/bag/coin')]);
    const sprite = newSprite();
    const done = vi.fn();
    expect(loadRemoteImage(sprite, head, 'hall', true, { x: 0.5, y: 0.4 }, false, done)).toBe(true);
    await pass(20);
    const { node } = sprite;
    expect([node.width, node.height, node.scaleX, node.scaleY]).toEqual([50, 60, 0.5, 0.4]);
    loadRemoteImage(sprite, 'res/texture/bag/coin', 'hall', true, null, false, done);
    await pass(20);
    expect([shown(sprite), node.width, done.mock.calls.length]).toEqual(['hall/res/texture/bag/coin', 30, 2]);
    // Showing the bundle's picture gave the web frame back: nobody counts on it now, but it is
    // still cached.
    expect(_remoteCache.get(head)?.refCount).toBe(0);
    // The sprite now shows a frame that is not from the remote cache, so this release must leave
    // it in place.
    releaseRemoteSpriteFrame(sprite);
    expect(sprite.frame).not.toBeNull();
  });

  it('shows the small background until the large one is there', async () => {
    testBundle('hall', [
      picture('res/texture/public/SmallLobbyBg/sky'),
      picture('res/texture/publicDyna/LobbyBg/sky'),
    ]);
    const sprite = newSprite();
    const large = 'res/texture/publicDyna/LobbyBg/sky';
    loadSmallBg(sprite, large, 'hall');
    loadRemoteImage(sprite, large, 'hall');
    // A set keeps the order in which values first appeared, so its last member is the newest
    // picture to have shown up.
    const seen = new Set<string | undefined>();
    for (let i = 0; i < 10; i++) {
      await pass(1);
      seen.add(shown(sprite));
    }
    expect([...seen].at(-1)).toBe(`hall/${large}`);
    // The small picture is loaded by now, so it is on the sprite before the call returns.
    loadSmallBg(sprite, large, 'hall');
    expect(shown(sprite)).toBe('hall/res/texture/public/SmallLobbyBg/sky');
  });

  it('starts nothing without a sprite or an address', () => {
    expect([loadRemoteImage(null, head), loadRemoteImage(newSprite(), '')]).toEqual([false, false]);
  });

  it('asks for the secure address in WeChat only', async () => {
    loadRemoteImage(newSprite(), head);
    // The address is settled when the request is made, so the one above keeps `http:`. Below, only
    // the scheme at the start changes, not the one inside the query.
    GameConfig.channeltype = ChannelListID.ANDROID_GAME_WECHAT;
    loadRemoteImage(newSprite(), `${head}?next=http://a`);
    await pass(20);
    expect([..._remoteCache.keys()]).toEqual([head, 'https://pictures.test/head.png?next=http://a']);
  });

  it('logs no query of an address, which can hold a session', async () => {
    const lines: unknown[] = [];
    for (const output of ['log', 'error'] as const)
      vi.spyOn(console, output).mockImplementation((...line) => void lines.push(...line));
    // The request has to fail, so that both the line at the start and the error line are written.
    delays[`${head}?ssid=hunter2`] = -10;
    loadRemoteImage(newSprite(), `${head}?ssid=hunter2`);
    await pass(20);
    expect(lines).toContain(`no picture at ${head}?…`);
    expect(lines.join()).not.toContain('hunter2');
  });

  it('does not keep the pictures of sprites that were destroyed', async () => {
    for (let i = 0; i < 400; i++) {
      const sprite = newSprite();
      loadRemoteImage(sprite, `${head}?${i}`);
      // Longer than the 10 ms of the fake loader, so the picture is on the sprite before its node
      // goes.
      await pass(12);
      sprite.node.destroy();
    }
    // 400 addresses were shown. Some frames may linger for a while, but not one for each destroyed
    // sprite.
    expect(_remoteCache.size).toBeLessThan(250);
  });
});
