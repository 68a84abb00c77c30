import { clamp } from '../../../engine';

/** Moves a part of a drawing to where it is after so many seconds. */
export type Move = (time: number) => void;

export const together =
  (moves: readonly Move[]): Move =>
  (time) => {
    for (const move of moves) move(time);
  };

/** The share of a span of time that has passed, 0 to 1. */
export const passed = (time: number, from: number, seconds: number): number =>
  clamp((time - from) / seconds, 0, 1);

/** From 0 to 1 and back, with its top in the middle. */
export const bump = (share: number): number => Math.sin(share * Math.PI);

export const slowing = (share: number): number => 1 - (1 - share) ** 3;
