/*
 * Tests what `RoleData` derives from the configuration and the server's sale rows: the lines of
 * each edition, the places and voices of the roles, and the offer that holds now. The sale cases
 * run through `setSaleList` and `offerOf`, with times set relative to the present.
 */
import { expect, it } from 'vitest';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { Format } from '#framework/format/format';
import { MASCOT, RoleConfig, WHITE_LADY } from './roleConfig';
import { RoleData, roleData } from './roleData';
import { offerOf } from './sale/offerTexts';

it.each([
  ['TROV', 17, 13, 'common01'],
  ['TPMJ', 17, 13, 'common25'],
  ['DVSK', 12, 9, 'common02'],
] as const)('has in %s the login lines of that edition', (edition, ofMascot, ofLady, first) => {
  GameConfig.skinId = BaoTiLeiXingID[edition];
  // The method is passed on unbound, which works as long as it doesn't use `this`. The edition is
  // read at the call, so `skinId` is set first.
  const [mascot, lady] = [MASCOT, WHITE_LADY].map(new RoleData().getSoundLoginList);
  expect([mascot.length, lady.length, mascot[0].path]).toEqual([
    ofMascot,
    ofLady,
    `res/sound/3dModel/Line_kbn_${first}`,
  ]);
});

it('has one record, which knows the places and the voices of the roles', () => {
  expect(RoleData.new()).toBe(roleData);
  expect([MASCOT, WHITE_LADY, 7].map(roleData.getIdxById)).toEqual([0, 1, undefined]);
  const { hallSound, welcome } = RoleConfig.sound;
  expect([hallSound(WHITE_LADY), welcome(WHITE_LADY), welcome(7)]).toEqual([
    'res/sound/3dModel/Line_bnz_lobby',
    'res/sound/3dModel/Line_kbn_common01',
    '',
  ]);
});

const inHours = (hours: number) => Format.date(Date.now() + hours * 3_600_000, 'YYYY-MM-DD hh:mm:ss');
const timeless = { st: '', et: '' };
const endsIn = (hours: number) => ({ st: inHours(-48), et: inHours(hours) });

// 68 of 168 is 4 tenths. 147 hours are 6 full days, 50 are 2, and 5 still count as 1. An ended
// first row makes the sale inactive though the second is offered. Unreadable times must not pass
// for missing ones, or their row would be offered.
it.each([
  ['a sale', [endsIn(147), timeless], true, 1, { tenths: 4, days: 6, badge: '剩6天' }],
  ['its last hours', [endsIn(5)], true, 1, { tenths: 4, days: 1, badge: '剩1天' }],
  [
    'a sale behind one that has ended',
    [endsIn(-1), endsIn(50)],
    false,
    2,
    { tenths: 4, days: 2, badge: '剩2天' },
  ],
  ['a sale behind a row without times', [timeless, endsIn(50)], false, 1, undefined],
  ['times that are none', [{ st: 'soon', et: 'later' }], false, undefined, undefined],
])('finds the offer among %s', (_, times, isActive, goodsId, sale) => {
  const data = new RoleData();
  data.setSaleList(
    times.map((row, i) => ({ ...row, id: i + 1, ext: { propId: WHITE_LADY, price: 168, salePrice: 68 } })),
  );
  const offer = offerOf(data.getSaleInfo(WHITE_LADY));
  expect([data.isSaleActive(), offer.goodsId, offer.sale]).toEqual([isActive, goodsId, sale]);
});
