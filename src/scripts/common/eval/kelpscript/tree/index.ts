export * from './CodeClass';
export * from './CodeObject';
export * from './Executable';
export * from './expressions';
export * from './statements';
