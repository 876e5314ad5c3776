import { HEAD_EM, HeadConfig } from '#lobby/base/identity/headConfig';

const { headList, headOrder } = HeadConfig;

export const headInUse = (headid?: number): number =>
  headid && headList[headid] ? headid : HEAD_EM.DEFAULT_MAN;

/** The heads to choose from, the one in use first. That of an external account is not among them. */
export function headsOnOffer(inUse: number, hasAiHead: boolean): number[] {
  const heads = headOrder.filter(id => hasAiHead || id !== HEAD_EM.AI_HEAD);
  return [...heads.filter(id => id === inUse), ...heads.filter(id => id !== inUse)];
}
