import { expect, it } from 'vitest';
import { joinAddr, splitAddr } from './address';
import { isWithoutCounties, withChoice } from './districts';

it('keeps the commas of a street address', () => {
  const place = { province: '浙江省', city: '杭州市', addr: '幸福路8号,3楼,左' };
  expect(splitAddr(joinAddr(place))).toEqual(place);
  expect(splitAddr('浙江省')).toEqual({ province: '浙江省', city: '', addr: '' });
});

it('presets the level below a choice, and clears the one below that', () => {
  const region = withChoice(['浙江省', '杭州市', '西湖区'], 0, '江苏省');
  expect(region).toEqual(['江苏省', '南京市', '']);
  expect(withChoice(region, 1, '苏州市')).toEqual(['江苏省', '苏州市', expect.stringMatching(/区$/)]);
});

it('tells a city without counties from one that is unknown', () => {
  const cities = [
    ['香港特别行政区', '中西區'],
    ['浙江省', '杭州市'],
    ['浙江省', '无名市'],
  ];
  expect(cities.map(([province, city]) => isWithoutCounties(province, city))).toEqual([true, false, false]);
});
