/*
 * Joins four sample pages into one preview, in the order given here.
 */
import { preview } from '../../../../form/define';
import grid from './sample_grid';
import single from './sample_single';
import statement from './sample_statement';
import tables from './sample_tables';

export default preview('samples/sample_preview', single, tables, grid, statement);
