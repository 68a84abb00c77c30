import { ParserError } from '../ScriptError';
import type { Token } from '../Token';
import { TokenType } from '../TokenType';
import {
  BlockType,
  type ClassPathMap,
  CodeAssign,
  CodeClass,
  CodeFunction,
  CodeModule,
  type CodeObject,
  CodeVariable,
  createNameTable,
  Executable,
  FunctionType,
  GETTER_PREFIX,
  SETTER_PREFIX,
} from '../tree';
import { StatementParser } from './StatementParser';

const namePrefixes: Readonly<Record<FunctionType, string>> = {
  [FunctionType.Normal]: '',
  [FunctionType.Get]: GETTER_PREFIX,
  [FunctionType.Set]: SETTER_PREFIX,
};

/** Reads a whole script: modules, classes and their members. */
export class Parser extends StatementParser {
  /** What is declared at the top, with the modules as tables of their own. */
  readonly classPathMap = createNameTable<ClassPathMap>();
  /** All classes in the order of the text. */
  readonly codeClassList: CodeClass[] = [];

  constructor(
    /** Bases that the script doesn't declare are looked up here. */
    private readonly globalObj: object,
    tokens: readonly Token[],
  ) {
    super(tokens);
    this.parse();
  }

  parse(): ClassPathMap {
    while (this.hasMoreTokens()) this._parse();
    return this.classPathMap;
  }

  /** One module with its classes, or all that remains as classes outside any module. */
  _parse(): void {
    const owner = this.parseModule();
    if (owner) this.readLeftBrace();
    do this.parseClass(owner);
    while (this.hasMoreTokens() && !(owner && this.peekToken().type === TokenType.RightBrace));
    if (owner) this.readRightBrace();
  }

  /** Reads a head such as `module game.ui`. */
  parseModule(): CodeModule | undefined {
    if (!this.accept(TokenType.Module)) return undefined;
    let owner: CodeModule | undefined;
    do {
      const name = this.readIdentifier();
      const map = openModule(owner?.classPathMap ?? this.classPathMap, name);
      owner = new CodeModule(name, owner, map, this.peekToken());
    } while (this.accept(TokenType.Period));
    return owner;
  }

  parseClass(owner: CodeModule | undefined): void {
    const code = new CodeClass();
    code.isExport = this.getExport();
    code.isAbstract = this.getAbstract();
    this.readClass();
    code.name = this.readIdentifier();
    code.owner = owner;
    (owner?.classPathMap ?? this.classPathMap)[code.name] = code;
    this.codeClassList.push(code);
    code.parent = this.readExtend(owner);
    this.readMembers(code);
  }

  readExtend(owner: CodeModule | undefined): unknown {
    return this.accept(TokenType.Extends) ? this.getCodeClass(owner) : undefined;
  }

  /** Reads the path of a base class and finds what it names; nothing if the last name leads nowhere. */
  getCodeClass(owner: CodeModule | undefined): unknown {
    let token = this.peekToken();
    let name = this.readIdentifier();
    let found = this.getCodeClassByName(name);
    if (this.peekToken().type !== TokenType.Period) return found ?? findInModules(owner, name);
    while (this.accept(TokenType.Period)) {
      if (!found) throw new ParserError(token, `不存在的定义 ${name}`);
      token = this.peekToken();
      name = this.readIdentifier();
      found = this.getCodeClassByName(name, found);
    }
    return found;
  }

  /** Without a parent the name is looked up in the script, then among the application's globals. */
  getCodeClassByName(name: string, parent?: unknown): unknown {
    // Classes don't hold classes.
    if (parent instanceof CodeClass) return undefined;
    if (parent) return (parent as Record<string, unknown>)[name];
    return this.classPathMap[name] ?? (this.globalObj as Record<string, unknown>)[name];
  }

  readMembers(code: CodeClass): void {
    this.readLeftBrace();
    while (!this.accept(TokenType.RightBrace)) {
      this.#readMember(code);
      if (!this.accept(TokenType.Comma)) this.accept(TokenType.SemiColon);
    }
  }

  #readMember(code: CodeClass): void {
    const modifier = this.#readAccess();
    const isStatic = this.accept(TokenType.Static);
    let token = this.peekToken();
    if (!this.accept(TokenType.Get)) this.accept(TokenType.Set);
    const name = String(this.readToken().lexeme);

    if (this.peekToken().type === TokenType.LeftPar) {
      // A method head is read from the token before the name, which tells an accessor from a method.
      this.index -= 2;
      code.addFunction(this.parseFunctionDeclaration(isStatic));
      return;
    }
    let type: CodeObject | undefined;
    if (this.accept(TokenType.Colon)) type = code.isObject ? this.getObject() : this.getOneObject(true);
    let value: CodeObject | string | undefined = code.isObject ? (type ?? name) : undefined;
    if (this.accept(TokenType.Assign)) {
      token = this.peekToken();
      value = this.getObject();
    }
    code.addVariable(new CodeVariable(name, value, modifier, isStatic, type, token));
  }

  #readAccess(): TokenType {
    const { type } = this.peekToken();
    if (type !== TokenType.Public && type !== TokenType.Protected && type !== TokenType.Private) {
      return TokenType.Public;
    }
    this.readToken();
    return type;
  }

  protected parseFunction(): CodeFunction {
    return this.parseFunctionDeclaration();
  }

  /** Reads a function from the token before its name, or from its `(` if it has no name. */
  parseFunctionDeclaration(isStatic = false): CodeFunction {
    const lead = this.readToken();
    const hasHead = lead.type !== TokenType.LeftPar;
    let name: string | undefined;
    if (hasHead && this.peekToken().type !== TokenType.RightPar) {
      name = namePrefixes[functionTypeOf(lead)] + this.readIdentifier();
    }
    if (hasHead) this.readLeftParenthesis();
    const parameters = this.#readParameters();
    this.readRightParenthesis();

    const token = this.peekToken();
    if (this.accept(TokenType.Colon)) this.getObject();
    const body = new Executable(BlockType.Function);
    this.parseStatementBlock(body);

    const { names, types, values, hasRest } = parameters;
    const code = new CodeFunction(name, isStatic, names, types, values, body, hasRest, token);
    if (this.peekToken().type === TokenType.LeftPar) {
      code.parameters = this.getCallFunction().parameters;
      code.autoCall = true;
    }
    return code;
  }

  #readParameters() {
    const names: string[] = [];
    const types: (CodeObject | undefined)[] = [];
    const values: (CodeObject | undefined)[] = [];
    let hasRest = false;
    if (this.peekToken().type === TokenType.RightPar) return { names, types, values, hasRest };
    for (;;) {
      hasRest = this.accept(TokenType.Params);
      const token = this.readToken();
      if (token.type !== TokenType.Identifier) {
        throw new ParserError(token, `Unexpected token '${token.lexeme}' in function declaration.`);
      }
      const { type, value } = this.#readParameterType();
      names.push(String(token.lexeme));
      types.push(type);
      values.push(value);

      const next = this.peekToken();
      if (next.type === TokenType.RightPar) return { names, types, values, hasRest };
      if (next.type !== TokenType.Comma || hasRest) {
        throw new ParserError(next, "Comma ',' or right parenthesis ')' expected in function declararion.");
      }
      this.readComma();
    }
  }

  /** What follows a parameter's name. A default is read as the assignment it looks like, and taken apart. */
  #readParameterType(): { type?: CodeObject; value?: CodeObject } {
    this.accept(TokenType.QuestionMark);
    if (this.accept(TokenType.Colon)) {
      const type = this.getObject();
      return type instanceof CodeAssign ? { type: type.member, value: type.value } : { type };
    }
    if (this.peekToken().type !== TokenType.Assign) return {};
    this.undoToken();
    const assign = this.getObject();
    return assign instanceof CodeAssign ? { value: assign.value } : {};
  }
}

function functionTypeOf({ type }: Token): FunctionType {
  if (type === TokenType.Get) return FunctionType.Get;
  return type === TokenType.Set ? FunctionType.Set : FunctionType.Normal;
}

/** The table of a module, which several blocks of the same path fill together. */
function openModule(parent: ClassPathMap, name: string): ClassPathMap {
  const known = parent[name];
  if (known && !(known instanceof CodeClass)) return known;
  const map = createNameTable<ClassPathMap>();
  parent[name] = map;
  return map;
}

/** Looks a name up from the innermost module outwards. */
function findInModules(owner: CodeModule | undefined, name: string): unknown {
  for (let module = owner; module; module = module.parent) {
    const found = module.classPathMap[name];
    if (found) return found;
  }
  return undefined;
}
