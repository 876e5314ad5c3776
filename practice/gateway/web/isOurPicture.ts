import { deployment } from '#framework/config/deployment';
import type { World } from '../World';

/** Stands for the place of whoever looks at the picture. */
const HERE = 'http://here.invalid';

const originOf = (address: string): string | undefined =>
  URL.canParse(address, HERE) ? new URL(address, HERE).origin : undefined;

/** Whether others may be sent to this address: any other server would learn who they are and when they play. */
export function isOurPicture(address: string, { webUrl }: World): boolean {
  const origin = originOf(address);
  const servers = [webUrl, deployment.pictures, deployment.weChat.pictures];
  return origin === HERE || servers.filter(Boolean).map(originOf).includes(origin);
}
