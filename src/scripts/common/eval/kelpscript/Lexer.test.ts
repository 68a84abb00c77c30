/*
 * Compares the tokens of short scripts with a written form of them, and the errors with their full
 * text. The cases pin down where the language differs from JavaScript as well as where it agrees.
 * Positions are tested apart, since the written form leaves them out.
 */
import { expect, test } from 'vitest';
import { Lexer } from './Lexer';

/** Tokens as "Name lexeme", with texts in quotes where they are literals. */
function lex(source: string): string {
  const tokens = new Lexer(source).getTokens();
  return tokens
    .map(({ name, lexeme }) => (name === 'String' ? JSON.stringify(lexeme) : `${name} ${lexeme}`))
    .join(', ');
}

// Signs are cut greedily from a fixed set: `===` is `==` and then `=`, as there is no longer sign
// to reach. Hexadecimal needs a small x, exponents are unknown, and `get` or `set` is special just
// in front of a space.
test.each([
  ['', ''],
  [' \t\r\n// note\n/* more */', ''],
  ['a.b', 'Identifier a, Period ., Identifier b'],
  ['a === b', 'Identifier a, Equal ==, Assign =, Identifier b'],
  ['!==', 'NotEqual !=, Assign ='],
  ['>>>=', 'Shr >>, GreaterOrEqual >='],
  ['>>>', 'Shr >>, Greater >'],
  ['<<= >>= |= ||', 'AssignShi <<=, AssignShr >>=, AssignInclusiveOr |=, Or ||'],
  ['...a', 'Params ..., Identifier a'],
  ['0x1F 0X1F', 'Number 31, Number 0, Identifier X1F'],
  ['1e3 5px', 'Number 1, Identifier e3, Number 5, Identifier px'],
  ['.5 1.5.2 007 1.', 'Period ., Number 5, Number 1.5, Number 7, Number 1'],
  ['5.name', 'Number 5, Identifier name'],
  ['namespace this constructor', 'Module namespace, Identifier this, Identifier constructor'],
  ['get x get(', 'Get get, Identifier x, Identifier get, LeftPar ('],
  ['set\tx set\nx', 'Identifier set, Identifier x, Identifier set, Identifier x'],
  ['true null NaN', 'Boolean true, Null null, NaN NaN'],
  [String.raw`"a\t\"\\" 'it\'s 中文'`, String.raw`"a\t\"\\", "it's 中文"`],
  ['@"say ""hi""" @\'a\\b\'', String.raw`"say \"hi\"", "a\\b"`],
  ['@"two\r\nlines"', String.raw`"two\nlines"`],
  // A star in front of the closing star swallows it.
  ['/**/ a /***/ b */ c', 'Identifier a, Identifier c'],
  ['/* never closed', ''],
  ['@"never closed', ''],
])('reads %j', (source, tokens) => {
  expect(lex(source)).toBe(tokens);
});

// A name or an open sign is complete when the next character has been read. So `a` and `(` both
// give 0:2, and `+` gives 1:0, as the line feed after it has already moved the lexer to the next
// line.
test('records how far it had read when a token was complete', () => {
  const positions = (source: string) =>
    new Lexer(source).getTokens().map(({ line, index }) => `${line}:${index}`);
  const expected = ['0:2', '0:2', '1:0', '1:2', '2:0'];
  expect(positions('a(+\nb -')).toEqual(expected);
  expect(positions('a(+\r\nb -')).toEqual(expected);
});

// Line and column are those after the character was read. An unclosed text fails on the line feed,
// and therefore names the line below.
test.each([
  ['a = #1;', '无效的字符 [#]  Line:1 Column:5 [a = #1;\n]'],
  ['变', '无效的字符 [变]  Line:1 Column:1 [变\n]'],
  ['x\n"open\nnext', '无效的字符 [\n]  Line:3 Column:0 [next\n]'],
  ['"open', '无效的字符 [\n]  Line:2 Column:0 []'],
  [String.raw`"\'"`, `无效的字符 [']  Line:1 Column:3 ["\\'"\n]`],
  [String.raw`'\u0041'`, `无效的字符 [u]  Line:1 Column:3 ['\\u0041'\n]`],
  ['0xg', '无效的字符 [g]  Line:1 Column:3 [0xg\n]'],
  ['a..b', '无效的字符 [b]  Line:1 Column:4 [a..b\n]'],
  ['@a', '无效的字符 [a]  Line:1 Column:2 [@a\n]'],
])('refuses %j', (source, message) => {
  expect(() => lex(source)).toThrow(new Error(message));
});

test('starts over when asked again', () => {
  const lexer = new Lexer('a + 1');
  expect(lexer.getTokens()).toEqual(lexer.getTokens());
});
