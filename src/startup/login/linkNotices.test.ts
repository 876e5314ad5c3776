import { beforeEach, expect, it, vi } from 'vitest';
import { enterScene, pass } from '#engine/testing';
import { LoginManager } from '#session/login/index';
import { otherLogin, reConnect } from './linkNotices';
import { openLogin, tap, texts, tick, useLoginScene } from './login.fixture';

useLoginScene();
beforeEach(() => openLogin());

const tell = async (...notice: Parameters<typeof reConnect>) => {
  reConnect(...notice);
  await pass(100);
};

it('counts the attempts to reconnect, and offers another round after the last', async () => {
  const reLogin = vi.spyOn(LoginManager.getInstance(), 'reLogin').mockReturnValue(undefined);
  await tell(false, false, 0);
  expect(texts()).toContain('尝试第1次重连中');
  await tell(false, false, 3);
  expect(texts()).toContain('尝试第4次重连中');
  await tell(false, true, 10);
  expect(texts().join()).not.toContain('次重连中');
  await tap('确定');
  expect(reLogin).toHaveBeenCalledOnce();
  await tell(false, false, 0);
  await tell(true, false, 0);
  expect(texts().join()).not.toContain('次重连中');
});

it('ends the wait for a login when the account logs in elsewhere meanwhile', async () => {
  await tick();
  await tap('游客登录');
  expect(texts()).toContain('正在登录中...');
  otherLogin();
  await pass(100);
  await tap('确定');
  expect(texts()).not.toContain('正在登录中...');
});

it('leaves the other scenes their own notices', async () => {
  enterScene('hall');
  await tell(false, false, 0);
  otherLogin();
  await pass(100);
  expect(texts()).toEqual([]);
});
