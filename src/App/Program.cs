using Brask.Sarvik.App;

if (args.Contains("--battle"))
    BattleRun.Start();
else
    Console.WriteLine("Sarvik");
