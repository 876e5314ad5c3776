import { attachmentFace, skinAttachmentFace } from './attachments';

/** What differs between the collection edition's mailbox and that of the editions with a skin. */
export const collection = {
  longestSubject: 7,
  showsTimeInRow: false,
  namesSender: true,
  captionsAttachments: true,
  /** Whether the screen of the month and week cards hears of a card that has come by mail. */
  tellsOfCards: true,
  faceOf: attachmentFace,
};

export type Edition = typeof collection;

export const skin: Edition = {
  longestSubject: 9,
  showsTimeInRow: true,
  namesSender: false,
  captionsAttachments: false,
  tellsOfCards: false,
  faceOf: skinAttachmentFace,
};
