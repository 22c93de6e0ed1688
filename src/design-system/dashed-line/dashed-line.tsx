import styles from './dashed-line.module.css'

export const DashedLine = ({ color }: { color: string }) => <div className={styles.line} style={{ color }} />
