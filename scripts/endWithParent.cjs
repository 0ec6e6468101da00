// Loaded first by every process that `npm start` begins: none of them outlives the one that began it,
// not even when that one is killed and can tell nobody.
const { readFileSync } = require('node:fs');

function parentOf(pid) {
  try {
    return readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ').at(-1).split(' ')[1];
  } catch {
    return undefined;
  }
}

// npm starts scripts through a shell, which survives npm, so the parent's parent counts as well.
const line = () => `${process.ppid} ${parentOf(process.ppid)}`;
const begun = line();
setInterval(() => {
  if (line() !== begun) process.exit();
}, 300).unref();
