/*
 * Sorts the signs of a script by what has to be known before they become tokens. A character found
 * in `singleSigns` is a token at once, while one found in `firstSigns` only gives a state.
 * `openSigns` then tells, for that state, whether the next character completes a longer token,
 * leads to a further state or leaves the sign as it is. For `>>=`, the first `>` gives
 * `GreaterOrGreaterEqual`, the second leads to `ShrOrAssignShr`, and `=` completes `AssignShr`.
 */
import { LexType } from './LexType';
import { TokenType } from './TokenType';

/** Signs that are a token by themselves, whatever follows. */
export const singleSigns: Readonly<Record<string, TokenType>> = {
  '(': TokenType.LeftPar,
  ')': TokenType.RightPar,
  '[': TokenType.LeftBracket,
  ']': TokenType.RightBracket,
  '{': TokenType.LeftBrace,
  '}': TokenType.RightBrace,
  ',': TokenType.Comma,
  ':': TokenType.Colon,
  ';': TokenType.SemiColon,
  '?': TokenType.QuestionMark,
};

/** Signs that begin something longer. */
export const firstSigns: Readonly<Record<string, LexType>> = {
  '.': LexType.PeriodOrParams,
  '+': LexType.PlusOrIncrementOrAssignPlus,
  '-': LexType.MinusOrDecrementOrAssignMinus,
  '*': LexType.MultiplyOrAssignMultiply,
  '/': LexType.CommentOrDivideOrAssignDivide,
  '%': LexType.ModuloOrAssignModulo,
  '=': LexType.AssignOrEqual,
  '&': LexType.AndOrCombine,
  '|': LexType.OrOrInclusiveOr,
  '!': LexType.NotOrNotEqual,
  '>': LexType.GreaterOrGreaterEqual,
  '<': LexType.LessOrLessEqual,
  '^': LexType.XorOrAssignXor,
  '@': LexType.SimpleStringStart,
  '"': LexType.String,
  "'": LexType.SingleString,
};

/** A sign read so far, and what the next one makes of it. */
export interface OpenSign {
  /**
   * Everything read up to this state, not just the last character: the two shift states hold `>>`
   * and `<<`.
   */
  readonly text: string;
  /** The token if nothing fitting follows. */
  readonly alone: TokenType;
  /** The token if this sign follows. */
  readonly completedBy: Readonly<Record<string, TokenType>>;
  /** The state to go to if this sign follows. */
  readonly continuedBy: Readonly<Record<string, LexType>>;
}

/**
 * A following sign belongs in one of the two tables, not in both: after `/`, `=` completes a
 * token, while `/` and `*` lead into comments. Without `continuedBy` the entry gets an empty
 * table, so a lookup there needs no check for a missing one.
 */
function open(
  text: string,
  alone: TokenType,
  completedBy: Record<string, TokenType>,
  continuedBy: Record<string, LexType> = {},
): OpenSign {
  return { text, alone, completedBy, continuedBy };
}

/**
 * Partial because strings, comments and `Params` are states too but have no entry here, so looking
 * them up gives undefined. A new state named in `firstSigns` or `continuedBy` needs an entry only
 * if it is an operator that may still grow.
 */
export const openSigns: Readonly<Partial<Record<LexType, OpenSign>>> = {
  [LexType.PeriodOrParams]: open('.', TokenType.Period, {}, { '.': LexType.Params }),
  [LexType.PlusOrIncrementOrAssignPlus]: open('+', TokenType.Plus, {
    '+': TokenType.Increment,
    '=': TokenType.AssignPlus,
  }),
  [LexType.MinusOrDecrementOrAssignMinus]: open('-', TokenType.Minus, {
    '-': TokenType.Decrement,
    '=': TokenType.AssignMinus,
  }),
  [LexType.MultiplyOrAssignMultiply]: open('*', TokenType.Multiply, { '=': TokenType.AssignMultiply }),
  [LexType.CommentOrDivideOrAssignDivide]: open(
    '/',
    TokenType.Divide,
    { '=': TokenType.AssignDivide },
    { '/': LexType.LineComment, '*': LexType.BlockCommentStart },
  ),
  [LexType.ModuloOrAssignModulo]: open('%', TokenType.Modulo, { '=': TokenType.AssignModulo }),
  [LexType.AssignOrEqual]: open('=', TokenType.Assign, { '=': TokenType.Equal }),
  [LexType.AndOrCombine]: open('&', TokenType.Combine, { '&': TokenType.And, '=': TokenType.AssignCombine }),
  [LexType.OrOrInclusiveOr]: open('|', TokenType.InclusiveOr, {
    '|': TokenType.Or,
    '=': TokenType.AssignInclusiveOr,
  }),
  [LexType.XorOrAssignXor]: open('^', TokenType.XOR, { '=': TokenType.AssignXOR }),
  [LexType.NotOrNotEqual]: open('!', TokenType.Not, { '=': TokenType.NotEqual }),
  [LexType.GreaterOrGreaterEqual]: open(
    '>',
    TokenType.Greater,
    { '=': TokenType.GreaterOrEqual },
    { '>': LexType.ShrOrAssignShr },
  ),
  [LexType.LessOrLessEqual]: open(
    '<',
    TokenType.Less,
    { '=': TokenType.LessOrEqual },
    { '<': LexType.ShiOrAssignShi },
  ),
  [LexType.ShrOrAssignShr]: open('>>', TokenType.Shr, { '=': TokenType.AssignShr }),
  [LexType.ShiOrAssignShi]: open('<<', TokenType.Shi, { '=': TokenType.AssignShi }),
};
