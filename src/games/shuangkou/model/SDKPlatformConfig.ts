import { deployment } from '#framework/config/deployment';

const ShareType = {
  shareAward: 0,
  shareFriends: 1,
  shareNormal: 2,
  sharePrintScreen: 3,
  shareResult: 4,
} as const;

export const SDKPlatformConfig = {
  ShareType,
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
