import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { SpecfData } from '../../model/table/SpecfData';
import { ENUM_SPECF_POWER as POWER } from '../../model/tiles/Constants';
import { TILE_KINDS } from '../../model/tiles/tiles';

export default sample('42092/specfLayer', {
  async show({ tap }) {
    const nPower = POWER.SPECF_POWER_ID_HAND | POWER.SPECF_POWER_ID_DANFANG;
    SpecfData.setSpecfMahs([...TILE_KINDS, ...TILE_KINDS]);
    tell('specfLayer', 'specfPower', new ML.msgSpecfPower({ nPower }));
    for (const name of ['一万', '一万', '两万', '五条', '九筒', '白板']) await tap(name);
  },
});
