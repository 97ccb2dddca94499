using Brask.Sarvik.App;

return CommandLine.Run(args);
