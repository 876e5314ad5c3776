import { Frame, Picture, type Recipe, type Sprite } from '#engine';
import { art } from '#kit';

const recipe: Recipe = {
  size: [900, 500],
  round: 24,
  layers: [
    { art: art('bg-lobby') },
    { art: art('icon-gift'), box: [350, 190, 200] },
    {
      text: '每日登录 好礼相送',
      at: [450, 110],
      size: 64,
      color: ['#FFFFFF', '#FFD45E'],
      outline: '#62100C',
    },
  ],
};

/** Stands for the picture that an ad brings from the web. */
export function showSampleAd(sprite: Sprite): void {
  sprite.frame = new Frame(new Picture('sample ad', ...recipe.size, { recipe }));
  sprite.node.setSize(...recipe.size);
}
