/** One join. The caller fills the upper fields; `RoomManager` and the room server complete it. */
export interface JoinRecord {
  gameid: number;
  /** The same once more. */
  ugameid?: number;
  /** The room server; 0 only asks where the player sits. */
  roomid: number;
  /** Application id of the room server; 0 joins the last room again. */
  appid: number;
  /** One of `RoomModeType`. */
  mode: number;
  /** The room's level. */
  hardware_flag?: number;
  /** For the room server, as a rule the game to play: {"gameid":42038}. */
  jsonData?: string;
  /** A private room. */
  is_friend?: boolean;
  /** The player is put back at the table that the server still holds for him. */
  is_connect?: boolean;
  /** The id under which the messages of the game are registered. */
  resgameid?: number | string;
  /** The player changes tables from inside the game. */
  is_changetable?: boolean;

  channel_id?: number;
  /** Device id. */
  identify?: string;
  client_type?: number;
  data_size?: number;
  ver?: number;

  // Where the room server says that the player sits.
  table_order?: number;
  sit_order?: number;
}
