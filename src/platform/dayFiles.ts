import { Directory, File, Paths } from 'expo-file-system';
import { encryptLog, type LogKeys } from './cipher';

const folder = new Directory(Paths.document, 'logs');
const fileOf = (day: string) => new File(folder, day);

/** One growing file for each day: a line for every piece of the log, encrypted by itself. */
export const dayFiles = {
  async append(day: string, text: string, keys: LogKeys) {
    folder.create({ intermediates: true, idempotent: true });
    fileOf(day).writeSync(`${encryptLog(text, keys)}\n`, { append: true });
  },
  read: (day: string) => fileOf(day).text(),
  list: async () => (folder.exists ? folder.list().map(file => file.name) : []),
  remove: async (day: string) => fileOf(day).delete(),
};
