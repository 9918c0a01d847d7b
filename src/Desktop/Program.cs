/*
 * Runs the client with the command line and returns its exit code.
 */
using Hushery.Desktop;

return new ClientProgram().Run(args);
