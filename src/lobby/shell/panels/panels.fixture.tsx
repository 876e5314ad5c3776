import { afterEach, beforeEach, vi } from 'vitest';
import { Component, component, type Node } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass } from '#engine/testing';
import * as images from '#framework/bundles/loadImages';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { openLobby } from '#lobby/base/boxes/screens.fixture';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { mailController } from '#lobby/features/profile/index';
import { standInLink } from '#session/links/standInLink.fixture';
import { UserData } from '#session/userData';
import { BottomPanel } from './bottom/BottomPanel';
import { HallBottom } from './bottom/hallBottom';
import { HallBottom_DVSK } from './bottom/hallBottom_DVSK';
import { HallLeftPanel } from './left/hallLeftPanel';
import { HallLeftPanel_DVSK } from './left/hallLeftPanel_DVSK';
import { LeftPanel } from './left/LeftPanel';
import { HallTopPanel } from './top/hallTopPanel';
import { HallTopPanel_DVSK } from './top/hallTopPanel_DVSK';
import { TopPanel } from './top/TopPanel';

/** What the panels around the one under test, the servers and the popups were asked. */
export const asked = { lobby: [] as unknown[], scripts: [] as number[], popups: [] as [string, boolean][] };
/** What the servers answer: scripts by type and web services by path, each in its turn. */
export const answers = { scripts: {} as Record<number, string>, web: {} as Record<string, unknown> };

@activeUIEmit
@component('Hall')
class Hall extends Component {
  override onListens(...message: unknown[]): void {
    if (message[0] !== 'checkWechatUserInfoButtonShowOrHide') asked.lobby.push(message);
  }
}

const panels = {
  top: <TopPanel view={HallTopPanel_DVSK} />,
  bottom: <BottomPanel view={HallBottom_DVSK} />,
  left: <LeftPanel view={HallLeftPanel_DVSK} />,
  topOfCollection: <TopPanel view={HallTopPanel} isCollection />,
  bottomOfCollection: <BottomPanel view={HallBottom} isCollection />,
  leftOfCollection: <LeftPanel view={HallLeftPanel} />,
};

/** Every player is a new one for the device. */
let numid = 9000;

/** A lobby without its own panels, and servers that answer what a test has told them. */
export function usePanels(): void {
  beforeEach(() => {
    muteConsole();
    standInLink();
    Object.assign(asked, { lobby: [], scripts: [], popups: [] });
    Object.assign(answers, { scripts: {}, web: {} });
    Object.assign(GameConfig, { channeltype: 10002, skinId: BaoTiLeiXingID.DVSK });
    Object.assign(UserData, { numid: ++numid, numId: numid, userId: `player ${numid}`, sr: 20_000 });
    sceneMemory.preSceneName = 'loading';
    openLobby();
    canvas().setSize(1334, 750);
    canvas().addComponent(Hall);
    lobbyAwardController.init();
    mailController.init();
    vi.spyOn(images, 'loadRemoteImage').mockReturnValue(true);
    vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((url, _params, answer) => {
      const data = answers.web[new URL(url).pathname.slice(1)];
      answer?.(null, data === undefined ? { code: 1 } : { code: 0, data }, {});
    });
    vi.spyOn(lobbyAwardController, 'reqAwardInfo').mockImplementation((_data, type, _game, answer) => {
      asked.scripts.push(type);
      if (answers.scripts[type]) answer(answers.scripts[type].split('|'));
    });
    vi.spyOn(lobbyPopUpController, 'addPopLayer').mockImplementation((name, force = false) => {
      asked.popups.push([name, force]);
    });
    vi.spyOn(lobbyPopUpController, 'withdraw').mockImplementation(name => {
      asked.popups = asked.popups.filter(([one]) => one !== name);
    });
  });
  afterEach(() => {
    pfbm.releaseAll();
    GameConfig.skinId = BaoTiLeiXingID.TROV;
    vi.restoreAllMocks();
  });
}

export async function show<View extends Component>(name: keyof typeof panels): Promise<View> {
  const node = panels[name].build();
  canvas().addChild(node);
  await pass(50);
  return node.components.at(-1) as View;
}

export const isSeen = (name: string): boolean => !!canvas().find(name)?.activeInHierarchy;
export const node = (name: string): Node => canvas().find(name)!;
