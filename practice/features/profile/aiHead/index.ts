import * as read from '#framework/format/read';
import { TOO_LARGE } from '#lobby/features/profile/aiHead/work';
import type { Feature } from '../../../gateway/Feature';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import { withPhoto } from '../../../gateway/web/pages';
import { draw } from './draw';
import { photoIn, pictureNamed, publishDraft, publishPhoto } from './pictures';
import { generate, information, review, reviews } from './studio';

const NO_PHOTO = refused('请上传不超过2M的PNG或JPEG图片');

/** Where the phone brings the photo that the player has picked. */
const upload = withPhoto((_, world, request) => {
  const photo = photoIn(request.body);
  return photo
    ? accepted<read.Reader<unknown, { url: string }>>({ url: publishPhoto(photo, world) })
    : NO_PHOTO;
});

const drawPortraits = forPlayer((player, { image, modelid }) => {
  const text = read.text(image);
  const photo = text.length < TOO_LARGE && photoIn(Buffer.from(text, 'base64'));
  if (!photo) return NO_PHOTO;
  const portraits = draw(photo, Number(modelid));
  if (!portraits.length) return refused('没有这种风格');
  return generate(player, Number(modelid), () => portraits.map(one => publishDraft(one, player)));
});

/** Heads made of the players' photos. */
export const portraits: Feature = {
  start: world => reviews.resume(world),
  pages: {
    'POST /sd/upload': upload,
    'GET /sd/picture': (query, world) => pictureNamed(query.get('name') ?? '', world),
    'GET /sd/getinfo': forPlayer(information),
    'POST /sd/img2img': withPhoto(drawPortraits),
    'POST /sd/imgreview': forPlayer((player, { imageurl }) => review(player, read.text(imageurl))),
  },
};
