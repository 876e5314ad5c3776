import { hostOf } from '#framework/config/serviceHost';
import { isAndroidMode } from '#framework/util/builds';
import { sessionText } from '#lobby/base/requests/activityClient';
import { UserData } from '#session/userData';
import { type Certificate, certificates, MATCH_PATH } from './certificates';

/** Where a browser downloads the player's certificate. His session is in it, so it must reach no log. */
export function certificateAddress(certificate: Certificate): string {
  const isPlain = isAndroidMode();
  const ssid = `ssid=${isPlain ? sessionText() : encodeURIComponent(sessionText())}`;
  const numid = `numid=${UserData.numId}`;
  const who = certificate === certificates.joined ? [numid, ssid] : [ssid, numid, 'usecef=1'];
  const query = ['areaid=10', ...who, ...(isPlain ? [] : ['fromapp=ios']), 'down=1'];
  return `${hostOf('certificates')}/${MATCH_PATH}/${certificate.page}?${query.join('&')}`;
}
