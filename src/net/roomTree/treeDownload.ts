import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import type { ReplyCallback } from '../connection/requests';
import { describeMessage } from '../log';
import type { Message } from '../messages/Message';
import { Processid } from '../messages/Processid';
import { ToolProtocol } from '../services/ToolProtocol';
import { BufferBlock } from '../streams/BufferBlock';
import { readTree, TREE_FILE, type TreeNode } from './treeFile';

const { ReqFile, ReqFileVer, ReqPlayerCnt, XYID } = ToolProtocol;

/** What the download needs of the lobby's connection. */
interface Connection {
  send(message: Message, reply?: ReplyCallback): void;
  on(processid: number, xyid: number, context: unknown, listener: ReplyCallback, owner: string): void;
  clearByKValue(owner: string): void;
}

/** Called without a tree where the lobby has a room table of its own. */
type TreeCallback = (tree?: TreeNode) => void;

/** The checksum of a file that the service doesn't have yet. */
const NO_FILE = 'filemd5';

/** A download of which nothing comes for so long, in milliseconds, may be begun anew. */
const PATIENCE = 3000;

/** Fetches the room tree: the server's games, rooms and lobby settings. */
export class ToolController extends ControllerChannel<{ treeCame: [] }> {
  readonly className = 'ToolController';
  /** The latest caller's. It stays, so that every later tree reaches it too. */
  treeListCb?: TreeCallback;
  treeData: TreeNode = {};
  /** The bytes gathered so far, while a download is under way. */
  treeArray?: BufferBlock;
  /** When the download began, or its latest part came. */
  reqTime = 0;

  private listens = false;

  constructor(readonly connect: Connection) {
    super();
  }

  init(): void {
    if (this.listens) return;
    this.listens = true;
    this.treeArray = undefined;
    this.connect.on(Processid.tool, XYID.kRespFileVer, this, this.respFileVer, this.className);
    this.connect.on(Processid.tool, XYID.kRespFile, this, this.respFile, this.className);
  }

  override clear(): void {
    this.listens = false;
    this.connect.clearByKValue(this.className);
    super.clear();
  }

  getTreeList(callback?: TreeCallback): void {
    this.treeListCb = callback;
    if (GameConfig.value === 0) {
      callback?.();
      return;
    }
    const now = Date.now();
    if (this.treeArray && now - this.reqTime < PATIENCE) return;
    this.reqTime = now;
    // On a slow line the parts asked for earlier still come first, and may complete it.
    this.treeArray ??= new BufferBlock();
    this.connect.send(new ReqFileVer(this.area));
  }

  getTreeData(): TreeNode {
    return this.treeData;
  }

  clearTreeData(): void {
    this.treeData = {};
  }

  /** Asks how many players are in the rooms. */
  sendPlayerCnt(
    roomid: readonly number[],
    areaid = 0,
    reply?: (reply: ToolProtocol.RespPlayerCnt) => void,
  ): void {
    this.connect.send(new ReqPlayerCnt({ areaid, size: roomid.length, roomid }), reply);
  }

  private get area() {
    return { areaid: GameConfig.areaid, area_type_id: GameConfig.areatypeid };
  }

  private respFileVer({ id, file_records }: ToolProtocol.RespFileVer): void {
    for (const { file_name, md5, file_index } of file_records) {
      if (file_name !== TREE_FILE || md5 === NO_FILE) continue;
      this.connect.send(new ReqFile({ ...this.area, id, file_index }));
    }
  }

  private respFile(part: ToolProtocol.RespFile): void {
    console.log('接收到树列表信息', describeMessage(part));
    const gathered = this.treeArray;
    if (!gathered) return;
    this.reqTime = Date.now();
    // What is left of an abandoned download.
    if (part.cur_pak === 0) gathered.clean();
    gathered.insert(part.pak);
    if (part.cur_pak === part.total_pak - 1) this.complete(gathered.valid());
  }

  /** A damaged file leaves the old tree, and the download under way until somebody asks again. */
  private complete(file: Uint8Array): void {
    try {
      this.treeData = readTree(file);
    } catch (error) {
      console.error('解析树列表失败', error);
      return;
    }
    // Before the callback, which may ask for the next tree.
    this.treeArray = undefined;
    this.treeListCb?.(this.treeData);
    this.HandleMsg('treeCame');
  }
}
