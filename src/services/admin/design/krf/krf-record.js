export const isAnswer = (value) => typeof value === 'string' || typeof value === 'number';
