import { join } from 'node:path';
import { ASSESSMENT_YEAR, assessmentYear } from '../law/year';

/** The programs of several years stand beside each other and share the returns: how many came before this one. */
export const yearsBefore = ASSESSMENT_YEAR - 2024;

/** Where the program of a year has what is its own: the window, updates, and the note by which its starts find it. */
export const ownFolder = (dataFolder: string) =>
  yearsBefore > 0 ? join(dataFolder, assessmentYear) : dataFolder;

/** The word about its newest version: others may lie at the same address. */
export const manifestFile = yearsBefore > 0 ? `latest-${assessmentYear}.json` : 'latest.json';
