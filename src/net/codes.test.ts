/*
 * Checks the numbering of three command code tables, joined into one map by name.
 */
import { expect, it } from 'vitest';
import { CmdType } from './CmdType';
import { LoginCmdType } from './LoginCmdType';
import { MailCmdType } from './MailCmdType';

/**
 * An enum that maps numbers back to names also lists those pairs; the filter keeps only names with
 * a number.
 */
const codes = new Map<string, number>(
  [CmdType, LoginCmdType, MailCmdType].flatMap((table) =>
    Object.entries(table).filter((entry): entry is [string, number] => typeof entry[1] === 'number'),
  ),
);

it('the result of a request has the next number', () => {
  // GATE_LOGIN 10000 needs GATE_LOGIN_RESULT 10001; a name without such a partner falls back to
  // code + 1 and passes.
  const wrong = [...codes].filter(([name, code]) => (codes.get(`${name}_RESULT`) ?? code + 1) !== code + 1);
  expect(wrong).toEqual([]);
});

it('only changing the table and playing one more round share a number', () => {
  const shared = [...codes].filter(([name, code]) => [...codes].some(([n, c]) => c === code && n !== name));
  expect(shared.map(([name]) => name)).toEqual(['CHANGE_TABLE', 'ONE_MORE_ROUND']);
});

it('mail codes give their names back', () => {
  expect(MailCmdType[MailCmdType.GET_MAILS]).toBe('GET_MAILS');
});
