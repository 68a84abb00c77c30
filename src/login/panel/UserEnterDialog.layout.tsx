/*
 * Draws the phone login and binds it to UserEnterDialog. The send button and the countdown share
 * one place, at x 205 and y 10, and the dialog's #show keeps just one of them active. The cover
 * with the turning tile stands beside the Dialog and after it, not inside, so it lies over the
 * whole form; it starts inactive, and the answer to the code switches it.
 */
import { Countdown, Dialog, MainButton, SecondButton, Shade, type } from '../../core/ui/kit';
import { turningTile } from '../../core/ui/TurningTile';
import { frame, Label, link, on, prefab, Sprite } from '../../engine';
import { FormField } from '../formField';
import { UserEnterDialog } from './UserEnterDialog';

/**
 * The limits of 11 and 6 characters belong to PHONE_NUMBER and SMS_CODE in the dialog's class;
 * change them together.
 */
export const userEnterDialog = prefab(UserEnterDialog, (view) => (
  <node name="UserEnterDialog">
    <Dialog title="手机登录" width={780} height={500} onClose={on(view, 'onClickClose')}>
      <FormField
        name="Phone"
        y={115}
        width={640}
        placeholder="请输入手机号"
        maxLength={11}
        ref={link(view, 'phoneNum')}
      />
      <Sprite
        name="Valid"
        frame={frame('button/check-on')}
        x={275}
        y={115}
        nodeRef={link(view, 'phoneNumValid')}
      />
      <FormField
        name="Code"
        x={-125}
        y={10}
        width={390}
        placeholder="请输入短信验证码"
        maxLength={6}
        ref={link(view, 'phoneSMSCode')}
      />
      <SecondButton
        name="SendCode"
        text="获取验证码"
        x={205}
        y={10}
        width={230}
        fontSize={30}
        onPress={on(view, 'onClickSendSMSMessage')}
        nodeRef={link(view, 'smsSendBtn')}
      />
      <Countdown x={205} y={10} labelRef={link(view, 'countDownText')} nodeRef={link(view, 'countDown')} />
      <Label {...type.note} y={-66} string="未注册的手机号，验证后将自动创建账号" />
      <MainButton
        name="Login"
        text="登录"
        y={-155}
        width={300}
        onPress={on(view, 'onClickLogin')}
        nodeRef={link(view, 'btnLogin')}
      />
    </Dialog>
    <node name="LoggingIn" active={false} nodeRef={link(view, 'loginMask')}>
      <Shade />
      {turningTile()}
      <Label {...type.caption} y={-90} fontSize={30} string="正在登录…" />
    </node>
  </node>
));
