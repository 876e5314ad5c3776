import { setPuppets } from '#engine';

// How skeletons look that no feature has told anything about.
setPuppets([
  [/headFrame|Ldtx/, { look: 'ring', size: [150, 150] }],
  [/bomb\/Tipai/, { look: 'glow', size: [90, 90], art: 'icon-star' }],
  [/bomb|zhadan/i, { look: 'burst', size: [360, 360] }],
  [/hallBg/, { look: 'sweep', size: [1500, 750], art: 'bg-lobby' }],
  [
    /gamebtn\/Fenka/,
    { look: 'figure', size: [270, 218], art: 'hall:res/texture/gameIcon/recommended_42228' },
  ],
  [/gamebtn/, { look: 'figure', size: [256, 204], art: 'game-landlord' }],
  [/emotion|emoji/, { look: 'badge', size: [120, 120], art: 'icon-chat' }],
  [/awardBox/, { look: 'badge', size: [200, 200], art: 'icon-gift' }],
]);
