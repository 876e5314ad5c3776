/** Where a player's parcels go. */
export const home = {
  rname: '王小明',
  mobile: '13800000000',
  province: '浙江省',
  city: '杭州市',
  county: '西湖区',
  addr: '幸福路8号',
};
