import { describe, expect, it } from 'vitest';
import { expectBothWays, hex, read } from '../messages/bothWays.fixture';
import { protocolManager } from '../messages/ProtocolManager';
import { CustomProtocol } from './CustomProtocol';
import { ExchangeProtocol } from './ExchangeProtocol';
import { ImProtocol } from './ImProtocol';
import { PlayerPlaceProtocol } from './PlayerPlaceProtocol';
import { PropProtocol } from './PropProtocol';
import { ToolProtocol } from './ToolProtocol';

it.each([
  [62, 12011, ToolProtocol.ReqCurrencyInfo],
  [62, 12046, ToolProtocol.RespAwardInfo],
  [62, 12062, ToolProtocol.RespNewUserProps],
  [62, 12066, ToolProtocol.RespPlayerHeadData],
  [19, 4, PropProtocol.RespUseProps],
  [69, 2, PlayerPlaceProtocol.RespPlayerPlace],
  [136, 13, CustomProtocol.ReportMatchInfo],
  [88, 7, ImProtocol.PublistIM],
  [121, 31, ExchangeProtocol.RespConnectInfoEx],
])('finds the class of process %i, message %i', (processid, xyid, type) => {
  expect(protocolManager.getProtocol(processid, xyid)).toBe(type);
});

it('tells a head or sex that did not arrive from 0', () => {
  const { RespPlayerHeadData } = ToolProtocol;
  expect(read(RespPlayerHeadData, '')).toMatchObject({ headid: -1, sex: -1 });
  expect(read(RespPlayerHeadData, new RespPlayerHeadData({ headid: 0, sex: 0 }).pack())).toMatchObject({
    headid: 0,
    sex: 0,
  });
});

it('reads what the IM service publishes', () => {
  const { PublistIM } = ImProtocol;
  expect(hex(new PublistIM().pack())).toBe('000000000000');
  const body = `ff 2c01 ${'61'.repeat(300)} 04 d6d0b9fa 05000000`;
  expect(read(PublistIM, body)).toMatchObject({ msg: 'a'.repeat(300), msg_ext: '中国', priority: 5 });
  expect(() => read(PublistIM, '00 00 0500')).toThrow(RangeError);
});

describe('the prize exchange', () => {
  const { RespConnectInfo, RespExchangeInfo, RespExchangeHistroy, RespRankList } = ExchangeProtocol;

  it.each([
    [
      'several products, without a count of its own',
      new ExchangeProtocol.ReqExchangeInfo({ nSize: 2, nID: [5, 7] }),
      '02000000 05000000 07000000',
    ],
    [
      'a history, of which the count is short',
      new ExchangeProtocol.ReqExchangeHistroy({ nCount: 50 }),
      '3200 00000000 00000000 01000000',
    ],
    [
      'a purchase, its texts in GBK',
      new ExchangeProtocol.ReqExchange({ nID: 1, nCnt: 2, szName: '中国', ucClienttype: 2, szPhone: '139' }),
      '01000000 02000000 04 d6d0b9fa 00 00000000 00000000 02 00 03 313339',
    ],
  ])('is asked for %s', (_, request, body) => {
    expect(hex(request.pack())).toBe(body.replaceAll(' ', ''));
  });

  const { ReqPlayerConnect, ReqRankList, RespConnectInfoEx, RespExchange } = ExchangeProtocol;

  // The client and the local servers share each layout, so only bytes written by hand can tell a wrong order.
  it.each([
    [
      RespExchangeInfo,
      {
        nID: 1,
        nUsePid: 2,
        nUseCnt: 3,
        szName: 'a',
        szUrl: 'b',
        nStart: 6,
        nEnd: 7,
        nType: 8,
        nFlag: 9,
        nDiscount: 10,
        nPrice: 11,
        nGrabCnt: 12,
        nMaxCnt: 13,
        nState: 14,
        nTotalCnt: 15,
        szDesc: 'c',
        szData: 'd',
      },
      `01000000 02000000 03000000 0161 0162 06000000 07000000 08000000 09000000 0a000000 0b000000 0c000000
       0d000000 0e000000 0f000000 0163 0164`,
    ],
    [RespExchange, { nID: 1, ucFlag: 2, szMsg: 'a' }, '01000000 02 0161'],
    [
      RespConnectInfoEx,
      { nAskid: 1, ucFlag: 2, ucType: 3, nSize: 1, nPrice: [5] },
      '01000000 02 03 0100 05000000',
    ],
    [
      RespRankList,
      {
        nAskid: 1,
        nType: 2,
        nTotal: 3,
        nSize: 1,
        nRinkInfo: [{ nRank: 5, szNick: 'a', szName: 'b', szUrl: 'c', nPrice: 9, nCount: 10, ucSelf: 1 }],
        nFinish: 1,
      },
      '01000000 02000000 03000000 01000000 05000000 0161 0162 0163 09000000 0a000000 01 01',
    ],
    [
      ReqRankList,
      { nAskid: 1, nType: 2, nRank: 3, nSize: 4, ucSelf: 1 },
      '01000000 02000000 03000000 04000000 01',
    ],
    [
      ReqPlayerConnect,
      {
        nAskid: 1,
        nGameLobbyId: 2,
        szName: 'a',
        szUrl: 'b',
        nChannelid: 5,
        ucClienttype: 6,
        nOsver: 7,
        szIdentify: 'c',
        nGameId: 9,
        ucType: 10,
      },
      '01000000 02000000 0161 0162 05000000 06 07000000 0163 09000000 0a',
    ],
  ])('%o has its fields in the order of the wire', expectBothWays);

  it('lists its products and their kinds', () => {
    const body = '01000000 00 0200 05000000 07000000 01 08000000 09000000';
    const list = read(RespConnectInfo, body);
    expect(list).toMatchObject({ nTreasureID: [5, 7], ucType: 1, nIDType: [8, 9] });
    expect(hex(list.pack())).toBe(body.replaceAll(' ', ''));
    expect(read(RespConnectInfo, '01000000 00 ffff 01')).toMatchObject({ nTreasureID: [], nIDType: [] });
  });

  describe('has product data', () => {
    const product = (data: string) => read(RespExchangeInfo, `${'00'.repeat(55)} ${data}`).szData;

    it.each([
      ['short', '04 d6d0b9fa', '中国'],
      ['long', `ff 2c01 ${'61'.repeat(300)}`, 'a'.repeat(300)],
      ['with four bytes of length', 'ff feff 02000000 6162', 'ab'],
      ['cut off', '03 61', 'a\0\0'],
    ])('%s', (_, data, text) => {
      expect(product(data)).toBe(text);
    });

    it.each(['ff ffff ffffffff', 'ff ffff 00000100'])('but none of an impossible length', data => {
      expect(() => product(data)).toThrow(RangeError);
    });

    it('as the local server writes it', () => {
      const szData = `name=${'中'.repeat(200)};`;
      expect(read(RespExchangeInfo, new RespExchangeInfo({ szData }).pack()).szData).toBe(szData);
    });
  });

  it('tells the state of purchases behind all of them, or not at all', () => {
    const purchase = (id: string) => `${id}000000 00 00 02 d6d0 0000000001000000 01000000 00 03 613d31`;
    const purchases = `02000000 02000000 00000000 01000000 ${purchase('05')} ${purchase('06')}`;
    const first = read(RespExchangeHistroy, purchases).eHistroy[0];
    expect(first).toMatchObject({ nID: 5, szNick: '中', nStart: 2 ** 32, szData: 'a=1', nState: undefined });

    const states = '07000000 08000000 09000000 0a000000';
    const history = read(RespExchangeHistroy, `${purchases} ${states}`);
    expect(history.eHistroy.map(({ nState, nType }) => [nState, nType])).toEqual([
      [7, 8],
      [9, 10],
    ]);
    expect(hex(history.pack())).toBe(`${purchases}${states}`.replaceAll(' ', ''));
  });

  it('ranks players', () => {
    const player = { nRank: 1, szNick: '中国', szName: '话费', szUrl: '', nPrice: 3, nCount: 4, ucSelf: 1 };
    const page = new RespRankList({ nSize: 1, nRinkInfo: [player], nFinish: 1 });
    expect(read(RespRankList, page.pack())).toMatchObject({ nRinkInfo: [player], nFinish: 1 });
  });
});
