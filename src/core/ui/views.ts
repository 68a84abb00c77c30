import type { BonusCode } from '../enums/BonusCode';
import type { UIEnum } from '../enums/UIEnum';
import type { BaseUI } from './BaseUI';

declare global {
  /**
   * The class of each view, by the view's name. Each adds itself, below its class:
   *
   *     declare global {
   *       interface Views {
   *         MailDialog: MailDialog;
   *       }
   *     }
   */
  interface Views {}
}

export type ViewOf<Name extends UIEnum> = Name extends keyof Views ? Views[Name] : BaseUI;

/** What `bindData` of a view takes. */
export type DataOf<Name extends UIEnum> =
  ViewOf<Name> extends { bindData(...data: infer Data): unknown } ? Data : [];

/** The data may be left out only where the view can do without. */
type Opening<Data> = [] extends Data
  ? [data?: Data, bonusCode?: BonusCode]
  : [data: Data, bonusCode?: BonusCode];

/** Opens a view and binds the data, if there is any: `open(UIEnum.MAIL_DIALOG, [mails])`. */
export function open<Name extends UIEnum>(name: Name, ...opening: Opening<DataOf<Name>>): void;
export function open(name: UIEnum, data: unknown[] = [], bonusCode?: BonusCode): void {
  const bind = (view: BaseUI) => (view as BaseUI & { bindData(...data: unknown[]): void }).bindData(...data);
  appContext.uiMgr.showUI(name, data.length > 0 ? bind : null, bonusCode);
}
