/*
 * Opens each of the seven places and looks for the plus button beside a currency's icon, then
 * clicks it and looks for that currency's goods in the shop. With two currencies this makes
 * fourteen cases. The places are held as functions, so nothing opens before its own test runs it.
 */
import { describe, expect, it } from 'vitest';
import { Button, getScene } from '#engine';
import { canvas } from '#engine/testing';
import { openFeature } from './base/screens/openFeature';
import type { ScreenName } from './base/screens/screenName';
import { isOpen, play, textsIn } from './lobby.fixture';
import { HallTopPanel_DVSK } from './shell/panels/top/hallTopPanel_DVSK';
import { TopPanel } from './shell/panels/top/TopPanel';
import { useWholeLobby } from './wholeLobby.fixture';

useWholeLobby();

/** What the shop has on the page of each currency. */
const GOODS = { 'icon-coin': '8万金币', 'icon-diamond': '160钻石' };

const screen = (name: ScreenName) => () => openFeature(name);
const places: Record<string, () => unknown> = {
  'the top bar': () => canvas().addChild((<TopPanel view={HallTopPanel_DVSK} />).build()),
  'the shop': screen('StoreLayer'),
  'the roles': screen('roleLayer'),
  'the private rooms': screen('boxRoomLayer'),
  'the games': screen('moreGameList'),
  'the treasure hunt': screen('TreasureView'),
  'the battle pass': screen('rivEvivEdavLayer'),
};

/** The buttons that stand beside an icon, on whatever is open. */
function plusesBeside(icon: string): Button[] {
  const pluses: Button[] = [];
  getScene()!.walk(({ activeInHierarchy, name, parent: button }) => {
    // The icon's parent is the button, and the currency's icon is looked for among the button's
    // siblings, so a plus that stands beside the other currency is left out.
    if (name === 'icon-plus' && activeInHierarchy && button!.parent!.children.some(one => one.name === icon))
      pluses.push(button!.getComponent(Button)!);
  });
  return pluses;
}

describe.each(Object.entries(GOODS))('the plus beside the %s', (icon, goods) => {
  it.each(Object.entries(places))('leads to more of it from %s', async (_, open) => {
    await open();
    await play(1500);
    const pluses = plusesBeside(icon);
    expect(pluses).toHaveLength(1);
    pluses[0].click();
    await play(1000);
    // With the shop closed the left side is false, which contains nothing, so the check fails
    // instead of passing unnoticed.
    expect(isOpen('StoreLayer') && textsIn('StoreLayer')).toContain(goods);
  });
});
