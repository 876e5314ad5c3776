import { expect, it } from 'vitest';
import { Srs } from '#framework/config/servers';
import { connect } from '#net/connection/Connect';
import { TestGateway, until, useGateway } from '../login/gateway.fixture';
import { GameLoginManager } from './gameLoginManager';

useGateway();

it('gives a game its own connection while it has one', async () => {
  const gateway = new TestGateway();
  await gateway.open();
  const game = GameLoginManager.getInstance(42038);
  expect(GameLoginManager.getInstance('42038')).toBe(game);
  const answers: unknown[][] = [];
  const listen = () => GameLoginManager.getInstance(0).onHandleMsgLast((...answer) => answers.push(answer));

  for (const url of ['', Srs.value]) expect(game.connectGameLogin(url)).toBe(false);
  expect(game.getConnect()).toBe(connect);

  for (let opened = 1; opened <= 2; opened++) {
    listen();
    expect(game.connectGameLogin(gateway.url)).toBe(true);
    const own = game.getConnect();
    expect(own.name).toBe('42038');
    expect(GameLoginManager.getInstance(0).getConnect()).toBe(connect);
    await until(() => answers.length === opened);
    game.close();
    expect(game.getConnect()).toBe(connect);
    game.HandleMsg('SRS_LOGIN', 0);
    await until(() => !own.socket);
  }

  listen();
  gateway.refusal = { flag: 72 };
  game.connectGameLogin(gateway.url);
  await until(() => answers.length === 3);
  expect(answers).toEqual([
    ['SRS_LOGIN', 0],
    ['SRS_LOGIN', 0],
    ['SRS_LOGIN', 72, '游戏端口连接失败！错误码(72)'],
  ]);
  await gateway.close();
});
