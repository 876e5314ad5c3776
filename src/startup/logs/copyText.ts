import { host } from '#engine';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';

/** Puts a text on the clipboard, and tells whether that worked. */
export function copyText(text: string): boolean {
  return host.isNative ? copyByPhone(text) : copyByPage(text);
}

function copyByPhone(text: string): boolean {
  const name = 'sysfunc_copy_clipboard';
  const phone = thirdSdkManager.getInstance();
  if (!phone.isSupportFunction(name)) return false;
  phone.thirdSdkInvoke(name, text);
  return true;
}

/** The page's copy command also works where the newer clipboard interface is refused, as on pages without encryption. */
function copyByPage(text: string): boolean {
  if (typeof document === 'undefined') return false;
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    field.remove();
  }
}
