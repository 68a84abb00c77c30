/*
 * Lays out the dialog in which a player enters a name and an identity number. Both fields and the
 * close button are linked into members of the component, which reads the fields at submit. Buttons
 * reach its handlers by name, so a member renamed there has to be renamed here too.
 */
import { Dialog, MainButton, type } from '../../core/ui/kit';
import { Label, link, on, prefab } from '../../engine';
import { FormField } from '../formField';
import { AuthenticationTip } from './AuthenticationTip';

export const authenticationTip = prefab(AuthenticationTip, (tip) => (
  <Dialog
    name="AuthenticationTip"
    title="实名认证"
    height={520}
    onClose={on(tip, 'onClickClose')}
    closeRef={link(tip, 'closeBtn')}
  >
    <Label {...type.body} y={160} string="根据国家规定，游戏中所有用户需要实名。" />
    <Label {...type.head} x={-270} y={66} string="您的姓名：" />
    <FormField
      name="Name"
      x={85}
      y={66}
      width={520}
      placeholder="请输入姓名"
      maxLength={30}
      ref={link(tip, 'userName')}
    />
    <Label {...type.head} x={-270} y={-40} string="身份证号：" />
    <FormField
      name="IdNumber"
      x={85}
      y={-40}
      width={520}
      placeholder="请输入身份证号"
      maxLength={18}
      ref={link(tip, 'id')}
    />
    <MainButton name="Submit" text="提交" y={-165} width={260} onPress={on(tip, 'authecticate')} />
  </Dialog>
));
