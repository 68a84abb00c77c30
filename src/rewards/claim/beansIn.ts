/*
 * Finds the beans in a list of props by their code.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import type { UserCmd } from '../../net/messages';

/** How many beans are among these props. */
export const beansIn = (props: readonly UserCmd.Props[] = []): number =>
  props.reduce((sum, { code, count }) => (code === PropCodeEnum.GOLDEN_EGG ? sum + count : sum), 0);

/**
 * An entry with a count of 0 is enough here, unlike a check of the sum.
 */
export const holdsBeans = (props: readonly UserCmd.Props[]): boolean =>
  props.some(({ code }) => code === PropCodeEnum.GOLDEN_EGG);
