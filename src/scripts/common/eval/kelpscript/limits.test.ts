/*
 * Runs scripts that nest too deep, call too deep, loop too long or make no sense, and expects a
 * stated error or the right value. Importing `./ks` sets the global `ks`, through which the tests
 * reach the interpreter. Parser and runtime errors begin with different names, so the patterns
 * also show at which stage a script was stopped.
 */
import { expect, test } from 'vitest';
import './ks';

/**
 * `String` puts the name of the error before its message, so a host error such as `RangeError`
 * fails the patterns too. 'none' means the script ended by itself.
 */
function errorOf(script: string, globals: object = {}): string {
  try {
    ks.run(script, 'Main', globals);
  } catch (error) {
    return String(error);
  }
  return 'none';
}

const inMain = (body: string) => `class Main { constructor() { ${body} } }`;
/**
 * 20,000 levels are a hundred times the parser's `MAX_NESTING` of 200. Without `close` the
 * brackets stay open: the limit is met on the way in, before the missing ends matter.
 */
const nested = (open: string, close = '', inside = '1') =>
  open.repeat(20_000) + inside + close.repeat(20_000);

test.each([
  ['parentheses', inMain(`a = ${nested('(', ')')}`)],
  ['lists', inMain(`a = ${nested('[', ']')}`)],
  ['lists left open', inMain(`a = ${nested('[')}`)],
  ['objects', inMain(`a = ${nested('{a:', '}')}`)],
  ['blocks', inMain(nested('if (1) {', '}', ''))],
  ['statement groups', inMain(nested('(', ')', ''))],
  ['functions', inMain(nested('a = function() {', '}', ''))],
  ['indices', inMain(`a = ${nested('a[', ']')}`)],
  ['calls', inMain(`a = ${nested('a(', ')')}`)],
  ['assignments', inMain(`${nested('a = ')}`)],
  ['conditions', inMain(`a = ${nested('a ? a : ')}`)],
  ['prefixes', inMain(`a = ${nested('typeof ')}`)],
])('deeply nested %s are refused', (_, script) => {
  expect(errorOf(script)).toMatch(/^脚本解析错误: .*\n\t嵌套层数过多 $/);
});

// Read twice on each level, the innermost of 22 loops would be read 2^22, about four million,
// times. `triedValue` in the expression parser prevents that.
test('loops inside the first value of loops do not double the work on each level', () => {
  const levels = 22;
  const loops = `${'for (i = function() { '.repeat(levels)}${'}; i < 1; i++) {}'.repeat(levels)}`;
  expect(errorOf(inMain(loops))).toBe('none');
});

// These get past the parser: it reads a chain of calls in a loop, and 150 blocks stay below its
// limit of 200. The depth shows at run time, even with `forEach` of the host between two script
// calls.
test.each([
  ['a chain of thousands of calls', inMain(`a = f${'()'.repeat(20_000)}`)],
  ['recursion', 'class Main { constructor() { this.f() } f() { this.f() } }'],
  [
    'recursion through the application',
    'class Main { constructor() { this.f() } f() { list.forEach(this.f, this) } }',
  ],
  ['a class that makes itself', 'class Main { a = new Main() }'],
  [
    'recursion through nested blocks',
    `class Main { constructor() { this.f() } f() { ${'if (1) {'.repeat(150)} this.f() ${'}'.repeat(150)} } }`,
  ],
])('%s ends before the stack does', (_, script) => {
  expect(errorOf(script, { list: [1] })).toMatch(/^脚本执行错误: .*调用层数过多$/s);
});

// Operators of equal level are joined in a loop, so 20,000 ones count as one level of nesting.
// `count` does not read `n` after the inner call, which has overwritten it by then.
test('long sums and deep recursion that end are no fault', () => {
  const script = `class Main {
    sum = ${'1 + '.repeat(19_999)}1;
    count(n) { if (n > 0) { return 1 + this.count(n - 1) } return 0 }
  }`;
  const main = ks.run(script, 'Main', {}) as { sum: number; count(n: number): number };
  expect([main.sum, main.count(300)]).toEqual([20_000, 300]);
});

test.each(['while (1) {}', 'for (;;) { try { while (1) {} } catch (e) {} }', 'for (i = 0, 999999999) {}'])(
  '%s ends',
  (loop) => {
    expect(errorOf(inMain(loop))).toMatch(/^脚本执行错误: .*脚本运行时间过长$/s);
  },
);

// Each call makes 2,000,000 rounds. A budget kept from call to call would have to bear 8,000,000.
test('a call from the application has its full time, however much ran before', () => {
  const main = ks.run('class Main { run() { for (i = 1, 2000000) {} return 1 } }', 'Main', {}) as {
    run(): number;
  };
  for (let call = 0; call < 4; call++) expect(main.run()).toBe(1);
});

test('huge numbers are numbers', () => {
  const digits = '9'.repeat(100_000);
  expect(ks.run(`class Main { a = ${digits}; b = 0x${digits}; }`, 'Main', {})).toMatchObject({
    a: Number.POSITIVE_INFINITY,
    b: Number.POSITIVE_INFINITY,
  });
});

test('any text either parses or fails with an error of the language', () => {
  const words =
    'class Main { } ( ) [ ] . , ; : ? = == + ++ - ! && | new typeof delete function var for in if else while switch case default break continue return try catch throw static get set extends module a b 1 "s" null this super as ... @ " \' /* // # \n \\ 变'.split(
      ' ',
    );
  let seed = 1;
  const random = (limit: number) => {
    // The fixed seed makes the same texts on every run: the first draw is 48271, and 48271 % 60
    // gives a text of 31 words. The product stays below 2^53, so it is exact.
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
  const stated = /^脚本解析错误|^无效的字符|^Unexpected end of token stream\.$/;
  for (let round = 0; round < 3000; round++) {
    const text = Array.from({ length: random(60) }, () => words[random(words.length)]).join(' ');
    const bytes = Array.from({ length: random(60) }, () => String.fromCharCode(random(256))).join('');
    // The wrapped forms take the words past the class header, to statements and to members.
    // Nothing is run, only parsed.
    for (const script of [text, bytes, inMain(text), `class Main { ${text} }`]) {
      try {
        new ks.Parser({}, new ks.Lexer(script).getTokens());
      } catch (error) {
        const { name, message } = error as Error;
        // A plain `Error` is judged by its message, others by their name, so a `TypeError` from
        // inside the parser fails here.
        expect(name === 'Error' ? message : name, script).toMatch(stated);
      }
    }
  }
});
