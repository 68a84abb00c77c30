import { TokenType } from '../TokenType';

/** An operator between two operands. */
export class TempOperator {
  constructor(
    readonly operator: TokenType,
    /** The higher, the tighter it binds. */
    readonly level: number,
  ) {}

  static getOper(type: TokenType): TempOperator | undefined {
    return operators.get(type);
  }
}

/** Logical, bitwise and shift operators share the lowest level and are taken from left to right. */
const levels: readonly (readonly TokenType[])[] = [
  [
    TokenType.InclusiveOr,
    TokenType.Combine,
    TokenType.XOR,
    TokenType.Shi,
    TokenType.Shr,
    TokenType.And,
    TokenType.Or,
  ],
  [
    TokenType.Instanceof,
    TokenType.Equal,
    TokenType.NotEqual,
    TokenType.Greater,
    TokenType.GreaterOrEqual,
    TokenType.Less,
    TokenType.LessOrEqual,
  ],
  [TokenType.Plus, TokenType.Minus],
  [TokenType.Multiply, TokenType.Divide, TokenType.Modulo],
];

const operators = new Map(
  levels.flatMap((types, position) => types.map((type) => [type, new TempOperator(type, position + 1)])),
);
