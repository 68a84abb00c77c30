/** Mail, persons, and what players throw at each other. */
import { emoji } from './emoji';
import { type Drawings, drawing } from './sheet';
import { group, shadow } from './svg';

const picture = (name: string, size: number) =>
  drawing(
    size,
    size,
    group(emoji(name, size / 2, size / 2 - 1, size * 0.9), { filter: shadow(2, 2, '#1a0d06', 0.4) }),
  );

export const social: Drawings = {
  'sex/male': picture('male-sign', 48),
  'sex/female': picture('female-sign', 48),
  'mail/unread': picture('closed-mailbox-with-raised-flag', 96),
  'mail/read': picture('open-mailbox-with-raised-flag', 96),
  'mail/none': picture('open-mailbox-with-lowered-flag', 160),
  'throw/201': picture('brick', 96),
  'throw/202': picture('beer-mug', 96),
  'throw/203': picture('thong-sandal', 96),
  'throw/204': picture('bucket', 96),
  'throw/205': picture('tomato', 96),
};
