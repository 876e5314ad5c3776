import { deployment } from '#framework/config/deployment';
import { ShareType } from '#framework/config/shareType';

export const SDKPlatformConfig = {
  ShareWX: {
    /** The invitation to a private table. */
    hyf: {
      imageUrlId: deployment.weChat.invitationPictureId,
      imageUrl: deployment.weChat.invitationPicture,
      imageTitle: '来打双扣',
      shareType: ShareType.shareFriends,
    },
  },
};
