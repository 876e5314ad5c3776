import { describe, expect, it } from 'vitest';
import { pfbm } from '#framework/ui/pfbm';
import { play, press, textIn, textsIn, useLobby } from '#lobby/lobby.fixture';
import { standingOf } from './standing';
import userInfo from './UserInfoScreen';

it.each([
  [{}, { level: '1级', experience: '0/10', progress: 0, winRate: '0.0%', record: '0胜0负0平' }],
  [
    { jy: 15, win: 1, lost: 1, peace: 1 },
    { level: '2级', experience: '15/30', progress: 0.25, winRate: '33.3%' },
  ],
  [{ jy: 90_000 }, { level: '60级', experience: '90000/88200', progress: 1 }],
])('tells the standing of %j', (results, standing) => {
  expect(standingOf({ win: 0, lost: 0, peace: 0, ...results })).toMatchObject(standing);
});

describe('in the lobby', () => {
  const lobby = useLobby({ userInfo });

  it('shows what the servers know, and claims no copy where none can be made', async () => {
    lobby.player.record = { jy: 4200, win: 412, lost: 388, peace: 6 };
    pfbm.async().ui('userInfo').show();
    await play();
    const { nickname, numid } = lobby.player;
    expect(textsIn('userInfo')).toEqual(
      expect.arrayContaining([
        `昵称：${nickname}`,
        `账号：${numid}`,
        '28.65万',
        '388',
        '26',
        '412胜388负6平',
      ]),
    );
    await press('userInfo', '复制');
    expect(textIn('messageSimpleBox')).toBe('复制失败');
  });
});
