/*
 * Pins the byte layout of the relay's messages by comparing objects with hex in both directions,
 * then checks short input and registration. Importing HallRelayProtocol is what registers the
 * classes that the last test looks up.
 */
import { expect, it } from 'vitest';
import { expectBothWays, hex, read, unhex } from '../../messages/bothWays.fixture';
import { Processid } from '../../messages/Processid';
import { protocolManager } from '../../messages/ProtocolManager';
import { HallRelayProtocol } from './HallRelayProtocol';

const { chatMsg, MsgBox, MsgLobbyGameClient, PlayerLeaveEx_ToClient, ReqPlayerAct, RespCheckClientVer } =
  HallRelayProtocol;

const box = { m_type: 1, m_szText: unhex('4243'), m_dwIconBtn: 16, m_colour: 255, m_dwAction: 2 };
/**
 * Numbers are little-endian, so 16 is 10000000 and 255 is ff000000; the text 4243 follows its
 * count of 02.
 */
const BOX = '01 00 02 4243 10000000 00 ff000000 00 02';

/**
 * The 13 bytes before a chat's text, which is why the case that sets only m_msg starts with 13
 * zeros.
 */
const chat = '01 02000000 03000000 04000000';

// RespCheckClientVer carries a box with flag 2 and ends after the version with flag 0. Long texts
// differ: chatMsg writes 258 as ff and 258 - 255 = 3, MsgLobbyGameClient writes ff and the full
// 255.
it.each([
  [ReqPlayerAct, { m_Action: 5, m_TableID: 0xffff, m_SitOrder: 0, m_PWD: unhex('') }, '05 ffff 00 00'],
  [
    HallRelayProtocol.ReqPlayerSet,
    { data: { mask: 2, passwd: unhex('31'), minscore: -1 }, name: unhex(''), rule: unhex('0708') },
    `0200 01 31 ${'00'.repeat(8)} ${'ff'.repeat(8)} ${'00'.repeat(24)} 00 02 0708`,
  ],
  [HallRelayProtocol.RespKey, { m_len1: 2, aeskey: unhex('0102') }, '02 0102'],
  [HallRelayProtocol.RespGameCliProtocol, { cmdid: 1429, msglen: 0, message: unhex('') }, '9505 0000'],
  [RespCheckClientVer, { m_flag: 0, m_nowVersion: 5, msgbox: undefined }, '00 05000000'],
  [RespCheckClientVer, { m_flag: 2, m_nowVersion: 5, msgbox: box }, `02 05000000 ${BOX}`],
  [PlayerLeaveEx_ToClient, box, BOX],
  [
    chatMsg,
    { m_channel: 1, m_color: 2, m_areaid: 3, m_numberid: 4, m_msg: unhex('610062') },
    `${chat} 03 610062`,
  ],
  [chatMsg, { m_msg: new Uint8Array(258).fill(7) }, `${'00'.repeat(13)} ff 0300 ${'07'.repeat(258)}`],
  [MsgLobbyGameClient, { szJson: new Uint8Array(255).fill(7) }, `ff ff00 ${'07'.repeat(255)}`],
])('%o is the same on both sides', expectBothWays);

it('reads texts and passwords as far as they count', () => {
  // The count claims 255 + 3 = 258 bytes; the three that are there are kept.
  expect(hex(read(chatMsg, `${chat} ff 0300 616263`).m_msg)).toBe('616263');
  expect(hex(read(ReqPlayerAct, `05 0000 00 14 ${'31'.repeat(20)}`).m_PWD)).toBe('31'.repeat(20));
  // A password of 20 bytes (0x14) is read whole, one of 21 (0x15) comes out empty.
  expect(read(ReqPlayerAct, `05 0000 00 15 ${'31'.repeat(21)}`).m_PWD).toHaveLength(0);
});

it('registers each message under its own process, and the notice of leaving in place of the plain box', () => {
  const class_ = (processid: number, xyid: number) => protocolManager.getProtocolCef(processid, xyid);
  expect(class_(Processid.srs, 114)).toBe(RespCheckClientVer);
  expect(class_(Processid.game, 107)).toBe(chatMsg);
  expect(class_(Processid.game, 11104)).toBe(PlayerLeaveEx_ToClient);
  expect(new MsgBox().processid).toBe(Processid.game);
});
