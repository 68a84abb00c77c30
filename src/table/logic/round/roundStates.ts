import type { TableStateAdapter } from './TableStateAdapter';

/** The moments of a round that the client marks. In all others the last one stays. */
export const roundStates = (): TableStateAdapter[] => [];
