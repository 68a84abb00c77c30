import { LogUtil } from '../core/log/LogUtil';

/** Copies by way of a text field out of sight: it also works on plain HTTP, where pages have no clipboard. */
export function copyText(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  Object.assign(field.style, { contain: 'strict', position: 'absolute', left: '-9999px', fontSize: '12pt' });

  const selection = document.getSelection();
  const selected = selection?.rangeCount ? selection.getRangeAt(0) : null;
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, text.length);
  const isCopied = document.execCommand('copy');
  LogUtil.log(`copy is ${isCopied ? 'successful' : 'failed'}`);

  field.remove();
  if (selection && selected) {
    selection.removeAllRanges();
    selection.addRange(selected);
  }
  return isCopied;
}
