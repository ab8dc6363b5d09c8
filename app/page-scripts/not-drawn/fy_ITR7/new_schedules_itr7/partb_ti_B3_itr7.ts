export { default } from '../../toggle-div';
