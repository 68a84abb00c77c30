import type { Overlays } from '../hostOverlays';
import { runtime } from './runtime';

/** For a field without a limit: the runtime wants one. */
const LONGEST_TEXT = 140;

/** A mini-game has no web view, and its keyboard has a line of its own. */
export const runtimeOverlays: Overlays = {
  editText({ text, maxLength, onChange, onEnd }) {
    const wx = runtime();
    const change = ({ value }: { value: string }) => {
      text = value;
      onChange(value);
    };
    wx.onKeyboardInput(change);
    wx.onKeyboardComplete(onEnd);
    wx.showKeyboard({
      defaultValue: text,
      maxLength: maxLength || LONGEST_TEXT,
      multiple: false,
      confirmHold: false,
      confirmType: 'done',
    });
    return {
      fillsBox: false,
      place() {},
      setText(value) {
        if (value !== text) wx.updateKeyboard({ value });
      },
      close() {
        wx.offKeyboardInput(change);
        wx.offKeyboardComplete(onEnd);
        wx.hideKeyboard({});
      },
    };
  },

  offerRestart(content) {
    const wx = runtime();
    wx.showModal({ title: '', content, showCancel: false, success: () => wx.restartMiniProgram({}) });
  },
};
