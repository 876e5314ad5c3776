/** The native functions that load and show a rewarded video. A phone has those of its store; the first pair counts. */
export const rewardVideos = [
  { load: 'ngad_start_video', show: 'ngad_show_video' },
  { load: 'start_oppo_video_ad', show: 'show_oppo_video_ad' },
  { load: 'ysdkad_load_rewardvideo', show: 'ysdkad_show_rewardvideo' },
  { load: 'load_toutiao_horizontal_rewardvideo_ad', show: 'show_toutiao_horizontal_rewardvideo_ad' },
  { load: 'vivoad_start_video', show: 'vivoad_show_video' },
  { load: 'baiduad_start_video', show: 'baiduad_show_video' },
  { load: 'huaweiad_load_video', show: 'huaweiad_show_video' },
  { load: 'load_toutiao_rewardvideo_ad', show: 'show_toutiao_rewardvideo_ad' },
  { load: 'miad_load_reward_video', show: 'miad_show_reward_video' },
] as const;
