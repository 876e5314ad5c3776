import { readParameters } from '../gateway/parameters';
import { catalogue } from './catalogue';

/** Answers the script request 2001: the goods of a shop, or one of them. `data` is the request's parameter text. */
export function productAnswer(data: string): string {
  const asked = readParameters(data);
  const goods = catalogue[asked.sdkid] ?? [];
  const isList = 'reqNewSkProductList' in asked;
  const chosen = isList ? goods : goods.filter(({ id }) => String(id) === String(asked.goodsid));
  const payload = {
    askid: asked.askid,
    data: chosen.map(product => ({ ...product, ext: JSON.stringify(product.ext) })),
  };
  return `${isList ? 'respNewSkProductList' : 'respNewSkProduct'}|${JSON.stringify(payload)}`;
}
