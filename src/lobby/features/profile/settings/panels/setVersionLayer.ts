import { component, fields, Label } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { Closable } from '#framework/views/closable';
import { HallData } from '#lobby/base/data/hallData';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import { UpdateManager } from '#platform/update/index';

/** The lobby, then those of its games that have rooms. */
function installed(): { gameid: number; name: string }[] {
  const { info } = RoomListConfig.getRoomListConfigTemp();
  const games = HallData.getGameListConfig().flatMap(({ gameid }) =>
    info[gameid] ? { gameid: Number(gameid), name: info[gameid].name ?? '' } : [],
  );
  return [{ gameid: Number(GameConfig.lobbyid), name: '大厅' }, ...games];
}

/** Two share a line. */
const versionText = (name: string, version: string, place: number): string =>
  place % 2 ? ` | ${name}:${version}\r\n` : `${name}:${version}`;

@component('SetVersionLayer')
export class SetVersionLayer extends fields(Closable, { appVer: Label, resVer: Label }) {
  override onEnable(): void {
    const updates = UpdateManager.getInstance();
    const parts = installed();
    this.resVer.text = '';
    updates.getVers(
      parts.map(({ gameid }) => gameid),
      GameConfig.value,
      (version, _id, place) => {
        if (this.isValid) this.resVer.text += versionText(parts[place].name, version, place);
      },
      () => {},
    );
    updates.getVer(GameConfig.lobbyid, GameConfig.value, version => {
      if (this.isValid) this.appVer.text = `${version}(${GameConfig.channelid})`;
    });
  }

  /** The only panel of the settings that closes without a click. */
  override onBtnClose(): void {
    this.close();
  }
}
