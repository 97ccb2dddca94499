/*
 * Attaches the terminal first, then returns the command line's result as exit code.
 */
using Brask.Sarvik.App;

Engine.Terminal.Attach();
return CommandLine.Run(args);
