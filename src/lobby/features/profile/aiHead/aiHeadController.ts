import { isOnTestServers } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { HallData } from '#lobby/base/data/hallData';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import { type Reply, telling } from '#lobby/base/requests/answers';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UserData } from '#session/userData';

/** The phone's function that lets the player pick a photo, and uploads it. */
export const PICK_PHOTO = 'select_picture_upload';

export const readInformation = read.partial({
  /** One of `Work`. */
  state: read.number,
  imageurls: read.list(read.text),
  /** Generations left today. */
  applyleft: read.number,
  /** In diamonds. */
  reviewcost: read.number,
  /** The style of the latest generation. */
  modelid: read.number,
  progress: read.number,
  /** Which of the pictures is under review. */
  reviewid: read.number,
});

export type Information = read.Read<typeof readInformation>;

type AiHeadMessages = {
  getinfo: [information?: Information];
  imgtoimg: [results?: Information];
  imgreview: [reply: Reply];
};

const player = () => ({ numid: Number(UserData.numId) });

/** The client of the service that draws heads from photos. Successes are told to all; `done` hears refusals, too. */
class AiHeadController extends ActivityClient<AiHeadMessages> {
  readonly className = 'aiHeadController';
  protected override readonly service = 'portraits';

  canUseAiHead(): boolean {
    if (isOnTestServers()) return true;
    const isOn = !!Number.parseInt(HallData.getTreeExtInfo('AI_HEAD'), 10);
    return isOn && thirdSdkManager.getInstance().isSupportFunction(PICK_PHOTO);
  }

  getinfo(done?: Answer): void {
    const tell = telling<Information>(({ data }) => this.HandleMsg('getinfo', data), done);
    this.ask('sd/getinfo', player(), readInformation, tell);
  }

  /** `image` is the photo in Base64. */
  imgtoimg(done: Answer | undefined, image: string, modelid = 1): void {
    const tell = telling<Information>(({ data }) => this.HandleMsg('imgtoimg', data), done);
    this.claim('sd/img2img', { ...player(), image, modelid }, readInformation, tell);
  }

  imgreview(done: Answer | undefined, imageurl: string): void {
    const tell = telling(reply => this.HandleMsg('imgreview', reply), done);
    this.claim('sd/imgreview', { ...player(), imageurl }, read.later, tell);
  }
}

export const aiHeadController = new AiHeadController();
