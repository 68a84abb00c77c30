import { MathUtil } from '../core/util/MathUtil';

// Addresses from the launch record. The offline server only names them; the views that show them fetch them.

const launch = () => appContext.configHelper.getGameConfigData();

export const avatarAddress = (number: number): string => `${launch().avatarRoot}${number}.jpg`;

export const anyAvatar = (): number => MathUtil.randomRangeInt(1, launch().avatarCount + 1);

export const sharePictureAddress = (): string => launch().shareImageUrl;
