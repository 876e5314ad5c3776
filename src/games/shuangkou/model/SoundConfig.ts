import { setSounds } from '#engine';
import { effects } from '#framework/sound/effects';
import { sound } from '#framework/sound/sound';
import { GAME_ID_STR } from './gameConfig';
import { cardEffects, cardMusic } from './sounds';

const main = (file: string): string => `res/sound/Main/${file}`;

export const SoundConfig = {
  bundleName: GAME_ID_STR,
  bgMusic: main('gamebgm'),
  click: main('click'),
  headShow: main('touxiangeffect'),
  shuffle: main('fapai'),
  openCard: main('liangpai'),
  sortCard: main('lipai1'),
  liCard: main('lipai2'),
  partner: main('parnterok'),
  clock: main('clock'),
  putCard: main('put'),
  selectCard: main('selectcard'),
  touYouEff: main('touyoueff'),
  bombEightL: main('bomb1'),
  bombEightH: main('bomb2'),
  lose: main('lose'),
  win: main('win'),
  jieMeiDuiEffect: main('jiemeiduieffect'),
  pass: main('cancel'),

  // A voice lies at `basePath`, its set's folder, `sexName` and `soundName`; a name that ends in "_" takes a number.
  bundleDialectName: 'hall',
  /** Of the voice sets 0 to 5, that of a player who has chosen none. */
  dubType: { TYPE_PT: 0 },
  basePath: 'res/sound/Dialect/',
  sexName: ['Man/', 'Women/'],
  soundName: {
    PLAY_1_ZHANG: 'dan_',
    PLAY_2_ZHANG: 'er_',
    PLAY_3_ZHANG: 'san_',
    PLAY_4_ZHANG: 'si_',
    PLAY_5_ZHANG: 'wu_',
    PLAY_6_ZHANG: 'liu_',
    PLAY_7_ZHANG: 'qi_',
    PLAY_8_ZHANG: 'ba_',
    PLAY_9_ZHANG: 'jiu_',
    PLAY_10_ZHANG: 'shi_',
    PLAY_11_ZHANG: 'shiyi_',
    PLAY_12_ZHANG: 'shier_',
    PLAY_LIANZHA: 'lianzha_',
    PLAY_TIANWANG: 'tianwangzha',
    PLAY_SANWANG: 'sanwangzha',
    PLAY_LIANDUI: 'liandui',
    PLAY_SANSHUN: 'sanshun',
    PLAY_SHUNZI: 'shunzi',
    PLAY_BUYAO: 'buyao_',
  },
} as const;

setSounds([
  [SoundConfig.bgMusic, cardMusic],
  [SoundConfig.click, effects.click],
  [SoundConfig.headShow, cardEffects.whoosh],
  [SoundConfig.shuffle, cardEffects.shuffle],
  [SoundConfig.openCard, cardEffects.deal],
  [SoundConfig.sortCard, cardEffects.sort],
  [SoundConfig.liCard, cardEffects.sort],
  [SoundConfig.partner, effects.start],
  [SoundConfig.clock, effects.tick],
  [SoundConfig.putCard, cardEffects.deal],
  [SoundConfig.selectCard, effects.pick],
  [SoundConfig.touYouEff, effects.win],
  [SoundConfig.bombEightL, cardEffects.bomb],
  [SoundConfig.bombEightH, cardEffects.bomb],
  [SoundConfig.lose, effects.lose],
  [SoundConfig.win, effects.win],
  [SoundConfig.jieMeiDuiEffect, cardEffects.whoosh],
  [SoundConfig.pass, cardEffects.pass],
]);

/** Plays one of the table's own effects. */
export const playEffect = (path: string): void => sound.playEffect(path, false, SoundConfig.bundleName);
