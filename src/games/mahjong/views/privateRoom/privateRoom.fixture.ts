import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';

export const PRIVATE_RULE = new GL.msgRoomRuleExx({
  nBoxMode: 1,
  nTableID: 7,
  nPassword: 2418,
  nRound: 8,
  nJokerType: 1,
  nBankFrom: 2,
  nHuType: 1,
  nChiSanTan: 1,
  nTrust: 1,
});

/** By server seat. */
const HANDS = [
  [-4, -4, 12, -4],
  [-8, 10, -1, -1],
  [0, 0, 0, 0],
  [-32, -32, 96, -32],
  [20, -2, -16, -2],
  [-2, -16, -2, 20],
  [-4, -4, 40, -32],
  [-1, -1, -8, 10],
];

export const games = (played: number, agreed: number) =>
  new GL.msgGameTimeInfo({
    nGameTime: agreed,
    nCurGameTime: played,
    GameTimeInfo: Array.from({ length: played }, (_, i) => ({ nScore: HANDS[i % HANDS.length] })),
    username: ['荷塘月色', '湖心老叶', '采莲人', '小桥流水'],
  });
