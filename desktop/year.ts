import { join } from 'node:path';
import { ASSESSMENT_YEAR, assessmentYear } from '../law/year';

/**
 * How many assessment years this program is after the first one. The programs of all years can be installed side by
 * side, and share the data folder.
 */
export const yearsBefore = ASSESSMENT_YEAR - 2024;

/** The folder for data of this year's program alone: the browser profile, updates and running.json. */
export const ownFolder = (dataFolder: string) =>
  yearsBefore > 0 ? join(dataFolder, assessmentYear) : dataFolder;

/**
 * The file that names the newest version. Its own name contains the year, since the files of all years may be at the
 * same address.
 */
export const manifestFile = yearsBefore > 0 ? `latest-${assessmentYear}.json` : 'latest.json';
