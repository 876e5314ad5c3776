import { expect, it, vi } from 'vitest';
import { Srs } from '#framework/config/servers';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { rivEvivEdavController } from '#lobby/features/season/pass/rivEvivEdavController';
import { awardCodeController } from '#lobby/features/shop/store/codes/awardCodeController';
import { webSockets } from '#net/connection/linkSocket';
import { UserType } from '#session/login/codes';
import { UserData } from '#session/userData';
import { answerClaim } from '../../practice/gateway/claims';
import { TestClient } from '../../practice/gateway/client.fixture';
import { gold, grant, pushDelivery } from '../../practice/gateway/goods/index';
import { showAwards } from './base/boxes/showAwards';
import { play, textIn, until, useLobby } from './lobby.fixture';

const lobby = useLobby();
const VIDEOS = 7755;

/** Both bring a gift, and show it unless the screen has gone. */
const gifts = {
  'a page': (isThere: boolean) =>
    awardCodeController.reqAwardCode('HUANYING', ({ data }) => isThere && showAwards(data!)),
  'a script': (isThere: boolean) =>
    lobbyAwardController.claim({ awardType: 1, reqType: 'getAward' }, VIDEOS, undefined, () =>
      isThere ? showAwards({ gold: 1 }) : false,
    ),
};

/** The servers do what they are asked for, and nobody hears of it. */
function loseNextAnswer(): void {
  const { fetch } = globalThis;
  vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await fetch(...request);
    throw new Error('no route');
  });
  vi.spyOn(lobby.player.links.lobby!, 'send').mockImplementationOnce(() => {});
}

it.each(Object.entries(gifts))(
  'a gift of %s is had once, and shown once, when its answer is lost',
  async (_, claim) => {
    const { gold } = lobby.player;
    loseNextAnswer();
    claim(true);
    await until(() => lobby.awards.length);
    const brought = lobby.player.gold - gold;
    await play(8000);
    expect([brought > 0, lobby.player.gold - gold, lobby.awards.length]).toEqual([true, brought, 1]);
  },
);

it.each(Object.entries(gifts))(
  'a gift of %s is shown by the lobby when its screen has gone',
  async (_, claim) => {
    claim(false);
    await play(4000);
    expect(lobby.awards).toMatchObject([{ gold: expect.any(Number) }]);
  },
);

it.each(Object.entries(gifts))(
  'a gift of %s is shown in the next visit when no answer has come in this one',
  async (_, claim) => {
    await lobby.switchTo('claimer');
    loseNextAnswer();
    claim(true);
    await play(200);
    await lobby.switchTo('other');
    await play(4000);
    expect(lobby.awards).toEqual([]);
    await lobby.switchTo('claimer');
    await play(4000);
    expect(lobby.awards).toHaveLength(1);
  },
);

it('a gift that tells of itself is told once', async () => {
  const items = [gold(500)];
  answerClaim(lobby.player, 'draw', () => {
    grant(lobby.player, items);
    pushDelivery(lobby.player, items);
    return {};
  });
  await play(3500);
  expect([lobby.awards, textIn('messageSimpleBox')]).toEqual([[{ gold: 500 }], undefined]);
});

it('a claim that meets a fault of the servers ends with words, and can be made again', async () => {
  const fault = new Error('a fault');
  lobby.world.failed = vi.fn();
  vi.spyOn(lobby.player, 'gold', 'set').mockImplementationOnce(() => {
    throw fault;
  });
  const heard = vi.fn();
  for (const times of [1, 2]) {
    awardCodeController.reqAwardCode('HUANYING', heard);
    await until(() => heard.mock.calls.length === times);
  }
  expect(heard.mock.calls).toMatchObject([[{ code: 500, message: '系统繁忙，请稍后再试' }], [{ code: 0 }]]);
  expect(lobby.world.failed).toHaveBeenCalledExactlyOnceWith(fault);
});

it.each([
  ['answer was lost', () => {}],
  ['answer was lost with the link that tells of it', () => lobby.player.links.im!.drop()],
])('he pays again in the next visit only when he knows of the first, whose %s', async (_, loseMore) => {
  const buyLevel = () => rivEvivEdavController.getBuylevel(80, () => true);
  await lobby.switchTo('claimer');
  const { diamonds } = lobby.player;
  for (const isKnown of [false, true]) {
    loseMore();
    loseNextAnswer();
    buyLevel();
    await play(200);
    await lobby.switchTo('claimer');
    if (isKnown) {
      await play(3500);
      expect(textIn('messageSimpleBox')).toContain('已成功');
    }
    buyLevel();
    await play(1000);
    expect(diamonds - lobby.player.diamonds).toBe(isKnown ? 240 : 80);
  }
});

it.each([
  ['pays once', false, 80],
  ['pays nothing if he has logged in elsewhere meanwhile', true, 0],
])('a device whose network comes back with a claim that was under way %s', async (_, isElsewhere, paid) => {
  const { player } = lobby;
  const { diamonds } = player;
  const { open } = webSockets;
  webSockets.open = () => open('ws://127.0.0.1:1');
  const offline = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no route'));
  player.links.lobby!.drop();
  rivEvivEdavController.getBuylevel(80, () => true);
  await play(2500);
  webSockets.open = open;
  const session = { usertype: UserType.session, password: UserData.sessionId };
  if (isElsewhere) await new TestClient(Srs.value!).logIn({ ...session, identify: Buffer.from('computer') });
  offline.mockRestore();
  await play(40_000);
  expect([player.links.lobby!.device === 'computer', diamonds - player.diamonds]).toEqual([
    isElsewhere,
    paid,
  ]);
});
