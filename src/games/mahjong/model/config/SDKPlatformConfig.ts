import { deployment } from '#framework/config/deployment';
import { ShareType } from '#framework/config/shareType';

export const SDKPlatformConfig = {
  ShareWX: {
    /** The invitation to a private table. */
    hyf: {
      imageUrlId: deployment.weChat.mahjongInvitationPictureId,
      imageUrl: deployment.weChat.mahjongInvitationPicture,
      imageTitle: '好友房',
      shareType: ShareType.shareFriends,
    },
  },
};
