import { component } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { Closable } from '#framework/views/closable';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { members, readPayload } from '#lobby/base/requests/payload';
import { Script } from '#lobby/base/requests/scripts';
import { readPlayPass } from '#lobby/base/requests/subsidies';

const PASSES = [
  { cnt: 50, sr: 4000 },
  { cnt: 25, sr: 20_000 },
  { cnt: 20, sr: 60_000 },
];

/** For developers: asks the script for a pass without paying. */
@component('test')
export class TestPanel extends Closable {
  onBtnTier(_touch: unknown, place: number): void {
    const pass = PASSES[place];
    const parameters = { reqPlayAwardTest: 1, type: place + 1, ...pass };
    lobbyAwardController.onReqLobbyAward(parameters, Script.playPasses, GameConfig.lobbyid, reply => {
      if (reply[0] !== 'respPlayAwardTest') return;
      if (readPlayPass(readPayload(reply, members)).flag === 0) HallData.setPlayAwardData({ ...pass });
    });
  }
}
