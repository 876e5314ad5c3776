import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import settings from './settings';

type Report = (code: number, message?: string) => void;

const SIDE = 512;

/** The browser's file chooser stands for the phone's album. The photo is cut to a square and uploaded. */
export function pickPhoto(report: Report): void {
  const chooser = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  chooser.oncancel = () => report(SDK_FLAG.PHOTO_CROP_CANCEL);
  chooser.onchange = async () => {
    const square = await crop(chooser.files?.[0]).catch(() => null);
    if (!square) return report(SDK_FLAG.PHOTO_CROP_FAIL, '无法读取图片');
    await sendPhoto(square, report);
  };
  chooser.click();
}

export async function sendPhoto(square: Blob, report: Report): Promise<void> {
  report(SDK_FLAG.PHOTO_CROP_SUCCESS);
  const { data, message = '网络异常' } = await upload(square).catch((): Uploaded => ({}));
  if (data) report(SDK_FLAG.PHOTO_UPLOAD_SUCCESS, data.url);
  else report(SDK_FLAG.PHOTO_UPLOAD_FAIL, message);
}

async function crop(file?: Blob): Promise<Blob | null> {
  if (!file) return null;
  const photo = await createImageBitmap(file);
  const scale = SIDE / Math.min(photo.width, photo.height);
  const [width, height] = [photo.width * scale, photo.height * scale];
  const square = new OffscreenCanvas(SIDE, SIDE);
  const pen = square.getContext('2d')!;
  // JPEG would make black of what is transparent.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, SIDE, SIDE);
  pen.drawImage(photo, (SIDE - width) / 2, (SIDE - height) / 2, width, height);
  return square.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

interface Uploaded {
  data?: { url: string };
  message?: string;
}

async function upload(body: Blob): Promise<Uploaded> {
  const answer = await fetch(`${settings.operations}/sd/upload`, { method: 'POST', body });
  return answer.json();
}
