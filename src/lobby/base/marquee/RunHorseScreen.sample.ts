import { sample } from '#gallery/sample';
import { runHorseController } from './runHorseController';

const line = {
  horseType: 'vip',
  vip: 5,
  msg: '欢迎<color=#FFD45E>西湖钓叟</color>驾临游戏大厅，祝您好运连连！',
};

export default sample('runHorse', {
  before: () => void Object.assign(runHorseController, { _nowShowHorse: line }),
  wait: 3500,
});
