const url_vipInfo = 'res/texture/public/vipInfo/';
const url_vipPower = `${url_vipInfo}vipPower/`;
const url_vipMinIcon = `${url_vipInfo}vipMinIcon/`;

/** Paths of the VIP pictures in the lobby's bundle, by VIP level. */
export const UrlUtil = {
  url_vipInfo,
  url_vipPower,
  url_vipMinIcon,
  getVipInfoUrl: (name: string | number): string => url_vipInfo + name,
  getVipPowerUrl: (name: string | number): string => url_vipPower + name,
  getVipMinIconUrl: (name: string | number): string => url_vipMinIcon + name,
};
