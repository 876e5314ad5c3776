export * from './AdScreen';
export * from './popUpLayer';
export * from './sub42228NoticeLayer';
export * from './subGameNoticeLayer';
export * from './updateNotice';
