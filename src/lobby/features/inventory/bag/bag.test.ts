import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { ReqNewUseProps } from '#net/services/toolMessages';
import { LoginManager } from '#session/login/index';
import { UserData } from '#session/userData';
import { grant, timed } from '../../../../../practice/gateway/goods';
import { propsOf } from '../../../../../practice/gateway/props';
import { addMascot, open, screens, shows } from '../inventory.fixture';
import collectionBag from './BagScreen';
import { checkAllRedPoint } from './bagNews';

const tiles = (tab: string): string[] =>
  ui('Bag')
    .find(`ZW_${tab}_Content`)!
    .find('tiles')!
    .getComponentsInChildren(Button)
    .flatMap(({ node }) => (node.activeInHierarchy && /^prop|^add/.test(node.name) ? node.name : []));

async function openOn(tab: string): Promise<void> {
  await open('Bag');
  await press('Bag', tab);
}

describe("the shared skin's bag", () => {
  const lobby = useLobby(screens);
  const receive = (id: number) => {
    grant(lobby.player, [timed(id, 7)]);
    return lobby.sync();
  };

  it('marks a new cloth until it is worn', async () => {
    expect(checkAllRedPoint(true)).toBe(false);
    await receive(120204);
    await openOn('ZhuoBu');
    const dots = () => [
      checkAllRedPoint(true),
      shows('Bag', 'ZhuoBu', 'redPoint'),
      shows('Bag', 'prop120204', 'redPoint'),
    ];
    expect(dots()).toEqual([true, true, true]);
    await press('Bag', 'prop120204');
    expect(dots()).toEqual([false, false, false]);
    expect([
      propsOf(lobby.player).worn[33],
      shows('Bag', 'prop120204', 'use'),
      isOpen('waitingLayer'),
    ]).toEqual([120204, true, false]);
  });

  it('takes a cloth that was put on where it was bought for seen once its tab is open', async () => {
    await receive(120204);
    lobbyPropController.reqDress(1, 120204);
    await play();
    expect(checkAllRedPoint(true)).toBe(true);
    await openOn('ZhuoBu');
    expect([checkAllRedPoint(true), shows('Bag', 'prop120204', 'redPoint')]).toEqual([false, false]);
  });

  it('keeps the free cloth that was chosen as the link broke, and puts the bought one on again', async () => {
    await receive(120204);
    await openOn('ZhuoBu');
    await press('Bag', 'prop120204');
    lobby.world.intercept = message => message instanceof ReqNewUseProps;
    await press('Bag', 'prop1000');
    lobby.world.intercept = () => false;
    const lost = lobby.player.links.lobby!;
    lost.drop();
    await until(() => lobby.player.links.lobby !== lost && LoginManager.getInstance().isLogin);
    await lobby.sync();
    const worn = () => [propsOf(lobby.player).worn[33], UserData.dressPropInfo[33].props_id];
    expect(worn()).toEqual([undefined, 1000]);
    await press('Bag', 'prop120204');
    expect(worn()).toEqual([120204, 120204]);
  });

  it('lists the cloth that a member wears without owning it', async () => {
    propsOf(lobby.player).worn[33] = 120204;
    await lobby.sync();
    await openOn('ZhuoBu');
    expect(textsIn('Bag')).toContain('会员4免费');
    expect([shows('Bag', 'prop120204', 'use'), shows('Bag', 'prop120204', 'redPoint')]).toEqual([
      true,
      false,
    ]);
  });

  it('says where the cards are used that have no button', async () => {
    await openOn('DaoJu');
    await press('Bag', 'prop120346');
    expect(textsIn('Bag')).toContain('点头像，在个人信息里\n点“改名”使用');
  });

  it.each([
    ['a wallpaper, whose tab is hidden', 120200],
    ["an audition's frame, without the audition", 120319],
  ])('is not lit by %s', async (_, id) => {
    await receive(id);
    expect([checkAllRedPoint(true), checkAllRedPoint(false)]).toEqual([false, true]);
  });

  it("wears a season's card face beside the head frame, and the free one without a wait", async () => {
    await openOn('CardBack');
    ui('Bag').find('prop120386')!.find('btn')!.getComponent(Button)!.click();
    await play();
    expect(propsOf(lobby.player).worn).toEqual({ 31: 120189, 36: 120386 });
    await press('Bag', 'prop20');
    await press('Bag', 'btnAct');
    expect([propsOf(lobby.player).worn, UserData.dressPropInfo[36]]).toEqual([
      { 31: 120189 },
      { props_id: 20 },
    ]);
    expect([isOpen('waitingLayer'), isOpen('messageBox1')]).toEqual([false, false]);
  });

  it('tells that the season of a card face is over, and stays open', async () => {
    await openOn('CardBack');
    await press('Bag', 'prop120353');
    await press('Bag', 'btnAct');
    await press('messageBoxBag', '解锁');
    expect([textIn('messageBox1'), isOpen('messageBoxBag'), isOpen('Bag')]).toEqual([
      '本期diz已结束',
      false,
      true,
    ]);
  });

  it('uses one double card for a double tap, and no second while that one holds', async () => {
    await openOn('DaoJu');
    await press('Bag', 'prop120350');
    const use = vi.spyOn(lobbyPropController, 'reqNewUseProps');
    const button = ui('Bag').find('btnAct')!.getComponent(Button)!;
    button.click();
    button.click();
    await play();
    expect(textIn('messageBox1')).toContain('翻倍卡已生效');
    expect(textsIn('Bag')).toContain('拥有:2');
    button.click();
    await play();
    expect(textIn('messageBox1')).toContain('一次最多使用一张翻倍卡');
    expect(use).toHaveBeenCalledOnce();
  });

  it('confirms a bubble, free or not, and loses the tile of one that has run out', async () => {
    await receive(120403);
    await openOn('Tips');
    for (const tile of ['prop120403', 'prop21']) {
      await press('Bag', tile);
      await press('Bag', 'btnAct');
      expect([textIn('messageSimpleBox2'), shows('Bag', tile, 'use')]).toEqual(['使用成功!', true]);
      await play(1000);
    }
    propsOf(lobby.player).dresses[120403].end = 0;
    await lobby.sync();
    expect(tiles('Tips')).toEqual(['prop21']);
  });

  it('ends the wait at a refusal, and owes no note for it', async () => {
    await receive(120403);
    await openOn('Tips');
    await press('Bag', 'prop120403');
    propsOf(lobby.player).dresses[120403].end = 0;
    await press('Bag', 'btnAct');
    expect(isOpen('waitingLayer')).toBe(false);
    await lobby.sync();
    expect(isOpen('messageSimpleBox2')).toBe(false);
  });

  it('dresses a role, which the mascot confirms', async () => {
    await addMascot();
    await receive(120420);
    await open('Bag');
    expect(shows('Bag', 'role120420', 'redPoint')).toBe(true);
    await press('Bag', 'role120420');
    await press('Bag', 'useBtn');
    expect([
      textIn('messageSimpleBox2'),
      shows('Bag', 'role120420', 'badge'),
      checkAllRedPoint(true),
    ]).toEqual(['使用成功!', true, false]);
  });
});

describe("the collection edition's bag", () => {
  useLobby({ ...screens, Bag: collectionBag });

  it('has the wallpapers, its own first, and opens the frames on the one that is worn', async () => {
    GameConfig.skinId = BaoTiLeiXingID.TROV;
    await openOn('BiZhi');
    expect(tiles('BiZhi')).toEqual(['prop4', 'prop0', 'prop1', 'prop2', 'prop120194', 'prop120195', 'add']);
    await press('Bag', 'ZhuangBan');
    expect(tiles('ZhuangBan')).toContain('prop120319');
    expect(shows('Bag', 'prop120189', 'select')).toBe(true);
    await press('Bag', '卸下');
    expect([shows('Bag', 'prop10', 'use'), shows('Bag', 'detail', 'btnAct')]).toEqual([true, false]);
  });
});
