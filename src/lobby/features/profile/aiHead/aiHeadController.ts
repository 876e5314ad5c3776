import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { HallData } from '#lobby/base/data/hallData';
import { operations } from '#lobby/base/identity/operations';
import type { Reply } from '#lobby/base/requests/answers';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UserData } from '#session/userData';

/** The phone's function that lets the player pick a photo, and uploads it. */
export const PICK_PHOTO = 'select_picture_upload';

const readInformation = read.partial({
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

type Done = (reply: Reply) => void;

type AiHeadMessages = {
  getinfo: [information?: Information];
  imgtoimg: [results?: Information];
  imgreview: [reply: Reply];
};

const paths = { imgtoimg: 'sd/img2img', getinfo: 'sd/getinfo', imgreview: 'sd/imgreview' };

/** The server sets below 2 are those of the developers. */
const isOnTestServers = (): boolean => GameConfig.value < 2;

const player = () => ({ ssid: `{${UserData.ssid}}`, numid: Number(UserData.numId) });

/** The client of the service that draws heads from photos. Successes are told to all; `done` hears refusals, too. */
class AiHeadController extends ControllerChannel<AiHeadMessages> {
  readonly className = 'aiHeadController';

  canUseAiHead(): boolean {
    if (isOnTestServers()) return true;
    const isOn = !!Number.parseInt(HallData.getTreeExtInfo('AI_HEAD'), 10);
    return isOn && thirdSdkManager.getInstance().isSupportFunction(PICK_PHOTO);
  }

  getInterface(name: keyof typeof paths): string {
    return `${(isOnTestServers() && deployment.testPortraits) || deployment.operations}/${paths[name]}`;
  }

  getinfo(done?: Done): void {
    operations.get(this.getInterface('getinfo'), player(), readInformation, reply => {
      if (reply.code === 0) this.HandleMsg('getinfo', reply.data);
      done?.(reply);
    });
  }

  /** `image` is the photo in Base64. */
  imgtoimg(done: Done | undefined, image: string, modelid = 1): void {
    operations.post(
      this.getInterface('imgtoimg'),
      { ...player(), image, modelid },
      readInformation,
      reply => {
        if (reply.code === 0) this.HandleMsg('imgtoimg', reply.data);
        done?.(reply);
      },
    );
  }

  imgreview(done: Done | undefined, imageurl: string): void {
    operations.post(this.getInterface('imgreview'), { ...player(), imageurl }, read.later, reply => {
      if (reply.code === 0) this.HandleMsg('imgreview', reply);
      done?.(reply);
    });
  }
}

export const aiHeadController = new AiHeadController();
