import { setUnits } from '#engine';

/** What players count in. */
setUnits(['分钟', '小时', '金币', '钻石', '积分', ...'元分秒时天日月年次局名张个件倍级人']);
