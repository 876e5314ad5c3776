import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { hosts } from '../../../../practice/hosts/hosts';

const phone = hosts.android({ store: 'vivo' });
const { pass, useHeadlessEngine } = await import('#engine/testing');
const { ChannelListID } = await import('#framework/config/channel');
const { GameConfig } = await import('#framework/config/gameConfig');
const { sound } = await import('#framework/sound/sound');
const { pfbm } = await import('#framework/ui/pfbm');
const { thirdSdkManager } = await import('#platform/sdk/thirdSdkManager');
const { forgetRewardedVideo, showRewardedVideo } = await import('./rewardedVideo');
const awardBox = await import('./AwardBoxScreen');
const { showAwards } = await import('./showAwards');
const { openLobby, textIn } = await import('./screens.fixture');

const [CLOSED, ERROR, READY, DONE, SHOW_FAILED] = [60001, 60002, 60004, 60005, 60012];

describe('a video with a reward', () => {
  useHeadlessEngine();
  const watched = vi.fn();
  const music: string[] = [];
  const functions = new Map(phone.functions);

  beforeEach(() => {
    muteConsole('log', 'warn');
    vi.spyOn(sound, 'stopMusic').mockImplementation(() => void music.push('off'));
    vi.spyOn(sound, 'playMusic').mockImplementation(() => void music.push('on'));
    GameConfig.channeltype = ChannelListID.ANDROID_VIVO;
    openLobby();
  });
  afterEach(() => {
    forgetRewardedVideo();
    watched.mockClear();
    music.length = 0;
    for (const [name, answer] of functions) phone.functions.set(name, answer);
    pfbm.releaseAll();
    vi.restoreAllMocks();
  });

  const isWaiting = () => pfbm.isShow('waitingLayer');
  const whoListens = () => thirdSdkManager.getInstance().functionMap.size;

  it('is earned once, by whoever asked last', async () => {
    const earlier = vi.fn();
    showRewardedVideo(1000, earlier);
    showRewardedVideo(2000, watched);
    await pass(20);
    expect([isWaiting(), music.at(-1)]).toEqual([false, 'off']);
    expect(watched).not.toHaveBeenCalled();
    await pass(5000);
    phone.emit(DONE);
    expect([watched.mock.calls.length, earlier.mock.calls.length, whoListens()]).toEqual([1, 0, 0]);
    expect(music.at(-1)).toBe('on');
  });

  it('that is closed early earns nothing, and the music comes back', async () => {
    phone.functions.set('vivoad_show_video', () => phone.report(CLOSED));
    showRewardedVideo(1000, watched);
    await pass(5000);
    expect([watched.mock.calls.length, music]).toEqual([0, ['off', 'on']]);
  });

  it('leaves the player free to try again when the phone has none', async () => {
    phone.functions.delete('vivoad_start_video');
    showRewardedVideo(1000, watched);
    await pass(50);
    expect([textIn('messageBox1'), isWaiting(), whoListens()]).toEqual(['广告加载失败', false, 0]);
  });

  it.each([ERROR, SHOW_FAILED])('is earned once when it runs in spite of the error %i', async code => {
    phone.functions.set('vivoad_start_video', () => phone.report(code));
    showRewardedVideo(1000, watched);
    await pass(50);
    expect([textIn('messageBox1'), isWaiting()]).toEqual(['广告加载失败', false]);
    // He does something else by now.
    phone.emit(READY);
    expect(music).toEqual([]);
    phone.emit(DONE);
    phone.emit(DONE);
    expect([watched.mock.calls.length, whoListens()]).toEqual([1, 0]);
  });

  it('is not forgotten with a reward that is closed meanwhile', async () => {
    openLobby({ awardBox: awardBox.default });
    showAwards({ gold: 1 });
    await pass(500);
    showRewardedVideo(1000, watched);
    pfbm.closeView('awardBox');
    await pass(50);
    phone.emit(DONE);
    expect(watched).toHaveBeenCalledOnce();
  });
});
