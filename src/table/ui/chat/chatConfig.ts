import { ChatConfigContainer } from '../../../core/config/ChatConfigContainer';

/** The phrases and the props to throw. */
export const chatConfig = () => appContext.configMgr.getConfig(ChatConfigContainer);
