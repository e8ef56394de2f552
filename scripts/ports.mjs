/** The port that `PORT` names, 8000 without it. */
export function chosenPort() {
  const port = Number(process.env.PORT || 8000);
  if (Number.isInteger(port) && port > 0 && port < 65536) return port;
  return stop(`PORT must be a number from 1 to 65535, not "${process.env.PORT}".`);
}

/** Under plain "localhost" the application always asks port 8000; under this name it asks its own port. */
export const addressOf = (port) => `http://${port === 8000 ? "" : "telau."}localhost:${port}`;

/** Explains a port in use; any other error is passed on. */
export function explain(error, port) {
  if (error.code !== "EADDRINUSE") throw error;
  stop(`Port ${port} is in use. Stop what runs there, or choose another one, such as PORT=${port + 10}.`);
}

function stop(message) {
  console.error(message);
  process.exit(1);
}
