import { beforeEach, expect, it } from 'vitest';
import { Label, type Node } from '#engine';
import { canvas, pass } from '#engine/testing';
import { TextDecoderGBK } from '#framework/text/gbk';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { tap } from '#lobby/base/boxes/screens.fixture';
import { LevelConfig } from '#lobby/base/identity/levelConfig';
import '#lobby/base/identity/lobbyHeadController';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyPropController } from '#lobby/base/props/index';
import { GameProtocol } from '#net/game/GameProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { useCardClient } from '../../client.fixture';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { TableData } from '../../model/table/TableData';
import { ME, OWN, playerData, seating, who } from '../../script.fixture';
import { PlayerInfoPanel } from './PlayerInfoPanel';
import playerInfoPanel from './PlayerInfoPanelScreen';
import { showPlayerDetail } from './showPlayerDetail';

const test = useCardClient({ playerInfoPanel });

const [EGG, ROSE] = [3, 4];

const popup = () =>
  canvas()
    .getComponentsInChildren(PlayerInfoPanel)
    .find(({ node }) => node.active);
const textOf = (node: Node) => node.getComponentInChildren(Label)?.text;

async function open(seat: number): Promise<PlayerInfoPanel> {
  showPlayerDetail(seat);
  await pass(200);
  return popup()!;
}

function thrown() {
  const { client } = test;
  client.settle();
  return [
    ...client.sentOf(GameProtocol.ReqUseProps).map(({ param }) => TextDecoderGBK(param ?? [])),
    ...client.sentOf(GL.msgReqUseProp).map(({ nPropID, nTargetSeat }) => [nPropID, nTargetSeat]),
  ];
}

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating(), playerData(3, { nWin: 2, nLose: 1 }));
  TableData.getProps()[ROSE].count = 3;
});

it('throws from the bag or for gold, at most once a second', async () => {
  const { propContent, textWinRate } = await open(1);
  const items = propContent.children;
  expect([textWinRate.text, textOf(items[ROSE]), textOf(items[EGG])]).toEqual([
    '66.67%(2胜1负0平)',
    '拥有3',
    '500',
  ]);
  await tap(items[ROSE]);
  expect(popup()).toBeUndefined();
  await open(1);
  await tap(items[EGG]);
  await pass(1000);
  await tap(items[EGG]);
  expect(thrown()).toEqual(['toSeat=3;propId=120267;numid=103;areaid=10;', [120268, 3]]);
});

it('takes no gold for what was shown as his own', async () => {
  const { propContent } = await open(1);
  const rose = propContent.children[ROSE];
  // He has thrown the last one a moment ago.
  TableData.getProps()[ROSE].count = 0;
  await tap(rose);
  expect([thrown(), textOf(rose)]).toEqual([[], '1000']);
  await pass(1000);
  await tap(rose);
  expect(thrown()).toEqual([[120267, 3]]);
});

it('throws nothing at a seat that was left, and opens for none', async () => {
  const { propContent } = await open(1);
  await test.client.receive(new FW.msgPlayerLeave(who(3)));
  await tap(propContent.children[EGG]);
  expect([thrown(), await open(1)]).toEqual([[], undefined]);
});

it("adds what the own player has gained here to the lobby's experience, once", async () => {
  UserData.jy = 680;
  await test.client.receive(playerData(OWN, { nGameExp: 30 }));
  TableData.getSelf().setInitExp(20);
  const { textLevel, textWinRate } = await open(0);
  const level = `${LevelConfig.getJyLevelByJy(690)}级`;
  expect([textLevel.text, textWinRate.text]).toEqual([level, '0.0%(0胜0负0平)']);

  UserData.jy = 690;
  playerGameDataController.HandleMsg('UserGameInfo', new ToolProtocol.RespNewPlayerGameData());
  expect((await open(0)).textLevel.text).toBe(level);
});

it('offers what he has got at the table', async () => {
  const { propInfo } = UserData;
  await test.client.receive(playerData(OWN));
  const { propContent } = await open(0);
  propInfo[120267] = { count: 5 };
  lobbyPropController.HandleMsg('NormalPropInfo', propInfo);
  await open(0);
  expect(textOf(propContent.children[ROSE])).toBe('拥有5');
});
