import { expect, it, vi } from 'vitest';
import { Hall } from '#framework/hall';
import { isSeen, textsIn, toldDuring } from '#games/common/onScreen.fixture';
import { GameProtocol } from '#net/game/GameProtocol';
import { TestServers } from '../../../../../practice/tables/common/servers.fixture';
import { dealNext, QUICK_WIN } from '../../../../../practice/tables/shuangkou/deals.fixture';
import { CardGuest, Server } from '../../../../../practice/tables/shuangkou/table.fixture';
import { allScreens, useCardClient } from '../../client.fixture';
import { gameController } from '../../model/controllers/gameController';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';

// How a private game ends for a player who reads its totals, with all screens real and a friend at the table.

vi.setConfig({ testTimeout: 60_000 });

const test = useCardClient(await allScreens());

/** One hand has been played, and the next one is under way. */
async function inSecondHand() {
  vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
  const servers = new TestServers();
  const own = new CardGuest(servers, 'own').openPrivateTable(Server.private, 'PTL=0;');
  const friend = new CardGuest(servers, 'friend').joinFriend(own).connect();
  own.standFor(test.client);
  await test.client.enter(own.player);
  /** Lets time pass on both sides, and gives what he is told meanwhile. */
  const live = (seconds: number) =>
    toldDuring(seconds, async () => {
      servers.pass(0.5);
      await test.client.pass(500);
    });
  dealNext(servers.world, QUICK_WIN);
  friend.ready().plays = true;
  own.playHand();
  friend.plays = false;
  await live(5);
  friend.ready();
  own.beginHand();
  return { own, friend, live };
}

it('shows the totals after a vote with one message, until he goes himself', async () => {
  const { own, friend, live } = await inSecondHand();
  gameController.reqDismiss();
  await live(1);
  gameController.reqVoteOnDismiss(GL.msgVoteOnDismiss.ENUM.FLAG.AGREE);
  await live(1);
  friend.send(new GL.msgVoteOnDismiss({ flag: GL.msgVoteOnDismiss.ENUM.FLAG.AGREE }));
  expect([await live(30), isSeen('boxRoomResult')]).toEqual([['房间解散成功！'], true]);

  const all = textsIn('boxRoomResult');
  friend.send(new GameProtocol.ReqPlayerLeave({ type: GameProtocol.ReqPlayerLeave.TYPE.kWillLeave }));
  own.loseLink();
  await live(5);
  own.logIn();
  await test.client.enter(own.player);
  expect([await live(30), textsIn('boxRoomResult')]).toEqual([[], all]);
});

it('tells a player who comes back to an open vote that it goes on', async () => {
  const { own, live } = await inSecondHand();
  gameController.reqDismiss();
  await live(1);
  gameController.reqVoteOnDismiss(GL.msgVoteOnDismiss.ENUM.FLAG.AGREE);
  await live(1);
  own.loseLink();
  await live(1);
  own.logIn();
  await test.client.enter(own.player);
  await live(1);
  expect(isSeen('nodeVote')).toBe(true);
});
