/*
 * Pins down what the parser makes of a source: the shape of expressions, the instructions of a
 * method, the classes with their members, and the text of errors. Snippets are wrapped into a
 * class or a method first, since the parser takes whole scripts. Trees are compared as text
 * through `show`, and statements by the names of their opcodes, so that a case fits on one line.
 */
import { describe, expect, test } from 'vitest';
import { Lexer } from '../Lexer';
import { ParserError } from '../ScriptError';
import { tokenTypeNames } from '../TokenType';
import {
  CodeArray,
  CodeAssign,
  CodeCallFunction,
  CodeClass,
  type CodeFor,
  type CodeForSimple,
  CodeFunction,
  CodeFunctionType,
  type CodeIf,
  CodeMember,
  CodeNew,
  type CodeObject,
  CodeOperator,
  CodeParentheses,
  CodeScriptObject,
  type CodeSwitch,
  CodeTernary,
  CodeTypeof,
  type Instruction,
  Opcode,
} from '../tree';
import { Parser } from './Parser';

/**
 * The constructor does the whole parse, so errors come from here. `globals` is where `extends` can
 * find a base that the script does not define.
 */
function parse(source: string, globals: object = {}): Parser {
  return new Parser(globals, new Lexer(source).getTokens());
}

function parseMembers(members: string): CodeClass {
  return parse(`class Main { ${members} }`).codeClassList[0];
}

/**
 * The instructions of a method `run` around the body. Statements without effect leave none, so the
 * list can be shorter than the source.
 */
function parseBody(body: string): Instruction[] {
  return (parseMembers(`run() { ${body} }`).getFunction('run') as CodeFunction).executable.instructionList;
}

/** An expression with a pair of brackets around everything that binds. */
function show(node: CodeObject | string | undefined): string {
  // Optional parts may be missing, and then show as 'undefined', which keeps their place in a
  // list.
  if (node === undefined || typeof node === 'string') return String(node);
  return (node.prefix ?? '') + showPlain(node);
}

function showPlain(node: CodeObject): string {
  if (node instanceof CodeScriptObject) return JSON.stringify(node.value);
  if (node instanceof CodeMember) {
    // A member after a dot has its name as a string; one in brackets has a node, so `a[i + 1]`
    // shows as `a.[(i Plus 1)]`.
    const name = typeof node.value === 'string' ? node.value : `[${show(node.value)}]`;
    // `calc` is the index here: nothing first, then two places for `++` and two for `--`. Before
    // and after look alike, so `--a.b` shows as `a.b--`.
    return (node.parent ? `${show(node.parent)}.` : '') + name + ['', '++', '++', '--', '--'][node.calc];
  }
  if (node instanceof CodeCallFunction) return `${show(node.member)}(${node.parameters.map(show)})`;
  if (node instanceof CodeOperator)
    return `(${show(node.left)} ${tokenTypeNames[node.operator]} ${show(node.right)})`;
  if (node instanceof CodeAssign) return `(${show(node.member)} = ${show(node.value)})`;
  if (node instanceof CodeTernary) return `(${show(node.allow)} ? ${show(node.true)} : ${show(node.false)})`;
  if (node instanceof CodeNew) return `new<${show(node.newObject)}>`;
  if (node instanceof CodeTypeof) return `typeof<${show(node.value)}>`;
  if (node instanceof CodeArray) return `[${node.elements.map(show)}]`;
  if (node instanceof CodeParentheses) return `(${show(node.value)})`;
  if (node instanceof CodeFunction) return `function(${node.paramNames})`;
  if (node instanceof CodeClass) {
    // Objects list whole-number keys first, which is why `{b: 2, 1: "x", a}` shows with 1 in
    // front. The short form `a` has the member `a` as its value.
    return `{${Object.values(node.variableMap).map(({ name, value }) => `${name}: ${show(value)}`)}}`;
  }
  // Nodes without a form of their own show as the name of their class.
  return node.constructor.name;
}

const returned = (expression: string) => show(parseBody(`return ${expression};`)[0].value);

describe('expressions', () => {
  // In `1 + 2 * 3` the plus waits, as the multiplication binds tighter; behind the 3 no operator
  // follows, so 2 * 3 is joined first and then 1 + 6. Brackets leave no node, hence `(a)++` is
  // still a member that can count. `!(-a)` does get one, because a node holds a single prefix and
  // `-` has taken it.
  test.each([
    ['1 + 2 * 3', '(1 Plus (2 Multiply 3))'],
    ['(1 + 2) * 3', '((1 Plus 2) Multiply 3)'],
    ['a - b - c', '((a Minus b) Minus c)'],
    ['a || b && c', '((a Or b) And c)'],
    ['a & b == c', '(a Combine (b Equal c))'],
    ['a == b || c', '((a Equal b) Or c)'],
    ['x = y = 1', '(x = (y = 1))'],
    ['a > 1 ? b : c ? d : e', '((a Greater 1) ? b : (c ? d : e))'],
    ['typeof a == "x"', 'typeof<(a Equal "x")>'],
    ['new A(1).run()', 'new<A(1).run()>'],
    ['!!a', '!!a'],
    ['(-1)', '-1'],
    ['!(-a)', '!(-a)'],
    ['(a)++', 'a++'],
    ['--a.b', 'a.b--'],
    ['a[i + 1].b(c)', 'a.[(i Plus 1)].b(c)'],
    ['a[i', 'a.[i]'],
    ['"text".length', '"text".length'],
    ['a.b[]', 'a.b'],
    ['[1, 2,]', '[1,2]'],
    ['{b: 2, 1: "x", a}', '{1: "x",b: 2,a: a}'],
    ['function(a, b) {}', 'function(a,b)'],
  ])('%s', (expression, tree) => {
    expect(returned(expression)).toBe(tree);
  });
});

describe('statements', () => {
  // Takes the name at the position of the number, so `Opcode` must list its members in the order
  // of their values, from 0.
  const opcodes = (body: string) =>
    parseBody(body)
      .map(({ opcode }) => Object.keys(Opcode)[opcode])
      .join(' ');

  // `var` gives one instruction for the name and another for its value: `a: number = 1, b` makes
  // VAR RESOLVE VAR. Types and `as` casts leave nothing, nor do bare names or a function that is
  // not called. Statements need no separator, inside round brackets either.
  test.each([
    ['var a: number = 1, b;', 'VAR RESOLVE VAR'],
    ['a = 1 b = 2', 'RESOLVE RESOLVE'],
    ['a; a.b; ;', ''],
    ['a.b(); a++; new A(); delete a.b; typeof a;', 'CALL_FUNCTION RESOLVE NEW Delete Typeof'],
    ['a = b as c.D;', 'RESOLVE'],
    ['function(a) {}', ''],
    ['function(a) {}(1)', 'CALL_FUNCTION'],
    ['(a() b())', 'CALL_FUNCTION CALL_FUNCTION'],
    ['let x = 1', 'RESOLVE'],
    ['for (var k: string in o) {} for (var k in o) {}', 'CALL_FORIN CALL_FORIN'],
    ['try {} catch (e: Error) {}', 'CALL_TRY'],
    ['if (a) { return }', 'CALL_IF'],
  ])('%s', (body, expected) => {
    expect(opcodes(body)).toBe(expected);
  });

  // The later conditions lie side by side in the first `if`, in the order of the source, instead
  // of one inside the other.
  test('an if chain is one statement', () => {
    const code = parseBody('if (a) {} else if (b) {} else if (c) {} else {}')[0].value as CodeIf;
    expect(code.elseIf.map(({ allow }) => show(allow))).toEqual(['b', 'c']);
    expect(code.Else).toBeDefined();
  });

  // Both start with `for (i = value`, and what follows that value decides: a comma makes it a
  // counting loop, a semicolon one with clauses. The function as first value holds a statement of
  // its own, which must not be mistaken for the loop's.
  test('the two loops that begin alike', () => {
    const counting = parseBody('for (i = 0, 10, 2) {}')[0];
    expect(counting.opcode).toBe(Opcode.CALL_FORSIMPLE);
    const { identifier, begin, finished, step } = counting.value as CodeForSimple;
    expect([identifier, ...[begin, finished, step].map(show)]).toEqual(['i', '0', '10', '2']);

    const clauses = parseBody('for (i = function() { a = 1 }; i < 3; i++; j++) {}')[0];
    expect(clauses.opcode).toBe(Opcode.CALL_FOR);
    const { beginExecutable, condition, loopExecutable } = clauses.value as CodeFor;
    expect(show(beginExecutable?.instructionList[0].value)).toBe('(i = function())');
    expect(show(condition)).toBe('(i Less 3)');
    // The last clause may hold several statements, parted by semicolons: here `i++` and `j++`.
    expect(loopExecutable?.instructionList).toHaveLength(2);

    // Clauses left out are undefined, not empty blocks.
    const endless = parseBody('for (;;) {}')[0].value as CodeFor;
    expect([endless.beginExecutable, endless.condition, endless.loopExecutable]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
  });

  test('a case ends at its own break', () => {
    const code = parseBody('switch (a) { case 1: case b: if (c) { break } d(); break; default: break }')[0]
      .value as CodeSwitch;
    // Labels in a row share one entry with two values. The `break` inside the `if` belongs to that
    // block and does not end the case, so the `if` and the call of `d` remain; the closing `break`
    // is not kept as an instruction.
    expect(code.cases).toHaveLength(1);
    expect(code.cases[0].allow?.map(show)).toEqual(['1', 'b']);
    expect(code.cases[0].executable.instructionList).toHaveLength(2);
    expect(code.default?.executable.instructionList).toHaveLength(0);
  });
});

describe('classes', () => {
  // `namespace` works like `module`, and opening `game` again adds to the same map. `ui.Base` is
  // not among the classes of `game.ui`, so it comes from the globals.
  test('are filed by module, and know their base', () => {
    class Base {}
    const { classPathMap, codeClassList } = parse(
      `module game.ui { export class A {} abstract class B extends A {} }
       namespace game { class C extends ui.Base {} }
       class D extends game.ui.B {}
       class E extends Later {}
       class Later extends Later {}`,
      { ui: { Base } },
    );
    const [a, b, c, d, e, later] = codeClassList;
    expect(classPathMap).toEqual({ game: { ui: { A: a, B: b }, C: c }, D: d, E: e, Later: later });
    expect([a.owner?.value, a.owner?.parent?.value]).toEqual(['ui', 'game']);
    // A base must be known when its name is read: `E` stands before `Later` and gets undefined,
    // without an error, while `Later` finds itself.
    expect([b.parent, c.parent, d.parent, e.parent, later.parent]).toEqual([a, Base, b, undefined, later]);
  });

  test('members', () => {
    const code = parseMembers(`
      private a: number = 5;; b: (x: number) => void = null, static c;
      get a() {} public static set b(value) {} get(x, y: T, z = 1, w: T = 2, v?, u?: T, ...rest) {}
      a = 6
    `);
    // The second semicolon of `;;` becomes a member called `;`, as a name can be any token but
    // null. A field given twice keeps its first place and takes the last value, 6.
    expect(Object.keys(code.variableMap)).toEqual(['a', ';', 'b']);
    expect(show(code.variableMap.a.value)).toBe('6');
    expect(code.variableMap.b.type).toBeInstanceOf(CodeFunctionType);
    expect(Object.keys(code.variableMap_static)).toEqual(['c']);
    // Accessors are filed under a prefix that starts with a dot, which keeps `get a()` apart from
    // a field or method `a`. `get` with a bracket behind it is an ordinary method.
    expect(Object.keys(code.functionMap)).toEqual(['.get.a', 'get']);
    expect(Object.keys(code.functionMap_static)).toEqual(['.set.b']);

    // Names, types and values run in parallel, one entry for each parameter, with undefined
    // filling the gaps: `z = 1` has index 2 in each list. The question mark leaves no trace, and
    // `...rest` sets `isDynamicParams`.
    const { paramNames, types, values, isDynamicParams } = code.functionMap.get;
    expect(paramNames).toEqual(['x', 'y', 'z', 'w', 'v', 'u', 'rest']);
    expect(types.map(show)).toEqual(['undefined', 'T', 'undefined', 'T', 'undefined', 'T', 'undefined']);
    expect(values.map(show)).toEqual([
      'undefined',
      'undefined',
      '1',
      '2',
      'undefined',
      'undefined',
      'undefined',
    ]);
    expect(isDynamicParams).toBe(true);
  });

  test('an empty script has none', () => {
    expect(parse('').codeClassList).toEqual([]);
  });
});

describe('errors', () => {
  // Cuts a parser error down to the lexeme it points at and its text. Errors without a token give
  // their plain message.
  const errorOf = (source: string): string => {
    try {
      parse(source);
    } catch (error) {
      if (!(error instanceof ParserError)) return (error as Error).message;
      // The greedy group takes in a bracket that is itself the lexeme: from `[]]` it gets `]`.
      const [, lexeme, text] = /关键字\[(.*)\]\n\t(.*)$/.exec(error.message) as RegExpExecArray;
      return `${lexeme} → ${text}`;
    }
    return 'none';
  };

  test('tell where they are', () => {
    expect(() => parse('class A {\n  b() { 2.50 }\n}')).toThrow(
      new ParserError(new Lexer('\n  b() { 2.50 }').getTokens()[4], '不支持的语法 '),
    );
    // Column 13 is the place behind `2.50`, which fills columns 9 to 12. The lexeme is the value,
    // so its last zero is gone.
    const message = ' 行数:2  列数:13  标记:Number  关键字[2.5]\n\t不支持的语法 ';
    expect(() => parse('class A {\n  b() { 2.50 }\n}')).toThrow(message);
  });

  // Modules must stand before loose classes, and `export` before `abstract`. `number[]` fails
  // because empty brackets are taken as part of a type just after a dotted name; elsewhere `[`
  // wants a key, and meets `]`.
  test.each([
    ['module A {}', "} → Class 'class' expected."],
    ['class A {} module B { class C {} }', "module → Class 'class' expected."],
    ['abstract export class A {}', "export → Class 'class' expected."],
    ['class A extends b.C {}', 'b → 不存在的定义 b'],
    ['class A extends null {}', 'null → 不能用作名称 null'],
    ['class A {', 'Unexpected end of token stream.'],
    ['class A { a: number[] }', '] → Object起始关键字错误 '],
    ['class A { a(b?= 1) {} }', '? → Object起始关键字错误 '],
    ['class A { a(b,) {} }', ") → Unexpected token ')' in function declaration."],
    ['class A { a(in) {} }', "in → Unexpected token 'in' in function declaration."],
    ['class A { a(...b, c) {} }', ", → Comma ',' or right parenthesis ')' expected in function declararion."],
    ['class A { a(); }', "; → Left brace '{' expected."],
  ])('%s', (source, expected) => {
    expect(errorOf(source)).toBe(expected);
  });

  // In `for (i = 0, j = 0; …` the comma has already made it a counting loop, so the semicolon
  // comes where a bracket is due. A comma may end an array but not the arguments of a call.
  // Prefixes stop at `!!` and at one `-`, so a further sign is read as an operand. `++a()` is
  // refused since a call is no variable, and the error names the first token of the operand.
  test.each([
    ['if (a) b()', "b → Left brace '{' expected."],
    ['if a {}', "a → Left parenthesis '(' expected."],
    ['for (i = 0, j = 0; i < 3; i++) {}', "; → Right parenthesis ')' expected."],
    ['for (;; i++, j++) {}', ', → 不支持的语法 '],
    ['for (k in o) {}', 'in → 不支持的语法 '],
    ['switch (a) { case 1: return; case 2: break }', 'case → 不支持的语法 '],
    ['switch (a) { b }', "b → Right brace '}' expected."],
    ['try {} finally {}', "finally → Catch 'catch' expected."],
    ['public a = 1', 'public → 方法内的声明不支持public '],
    ['const a = 1', 'const → 不支持的语法 '],
    ['a ? b() : c()', 'a → 语法不支持起始符号为 a'],
    ['function named(a) {}', "a → Left parenthesis '(' expected."],
    ['var a: b.C = 1', '. → 不支持的语法 '],
    ['a = b === c', '= → Object起始关键字错误 '],
    ['a = b => c', '> → Object起始关键字错误 '],
    ['a(b,)', ') → Object起始关键字错误 '],
    ['a(b as c)', "as → Comma ',' or right parenthesis ')' expected in function call."],
    ['a = [1 2]', "2 → Comma ',' or right parenthesis ']' expected in array object."],
    ['a = (b as c)', "as → Right parenthesis ')' expected."],
    ['a = !!!b', '! → Object起始关键字错误 '],
    ['a = - -b', '- → Object起始关键字错误 '],
    ['++a()', 'a → ++ 或者 -- 只支持变量的操作'],
  ])('%s', (body, expected) => {
    expect(errorOf(`class A { run() { ${body} } }`)).toBe(expected);
  });
});
