export { default } from '../../frame-alone';
