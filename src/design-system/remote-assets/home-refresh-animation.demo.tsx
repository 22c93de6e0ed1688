export { HomeRefreshAnimation } from './home-refresh-animation'
