import { gameMessage, text } from '#net/messages/declare';
import { FW_XYID, FWProtocol } from './FWProtocol';
import { TypeEnum } from './frameValues';
import { playerDataBody } from './playerDataBody';

class msgPlayerData extends gameMessage(FW_XYID.FWXY_PLAYERDATA, playerDataBody(text)) {}

class msgCommonString extends FWProtocol.msgCommonString {
  static readonly ENUM = { TypeEnum };
}

/** The table frame as the mahjong table speaks it. The fields, and so the types, are those of `FWProtocol`. */
export const FWProtocol2 = { ...FWProtocol, msgPlayerData, msgCommonString };
