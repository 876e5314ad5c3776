import { isWebAddress, localStore } from '#engine';
import { buffer2Base64 } from '#framework/util/base64';
import { UserData } from '#session/userData';
import { uploadFailure } from './album';
import { TOO_LARGE } from './work';

const key = (): string => `AIHEAD_USER_DEFINE_IMG${UserData.userId}`;

/** The address of the photo that this player has uploaded last. */
export const keptPhoto = (): string | null => localStore.getItem(key());
export const keepPhoto = (address: string): void => localStore.setItem(key(), address);

async function download(address: string): Promise<ArrayBuffer | undefined> {
  const answer = isWebAddress(address) ? await fetch(address) : undefined;
  return answer?.ok ? answer.arrayBuffer() : undefined;
}

/** The photo in Base64, or what the player is told instead. */
export async function loadPhoto(address: string): Promise<{ image?: string; failure?: string }> {
  const bytes = await download(address).catch(() => undefined);
  if (!bytes?.byteLength) return { failure: uploadFailure('无法读取图片') };
  const image = buffer2Base64(bytes);
  return image.length < TOO_LARGE ? { image } : { failure: '上传的图片大小需小于1M，请重新上传' };
}
