using Brask.Sarvik.App;

int battle = Array.IndexOf(args, "--battle"), screen = Array.IndexOf(args, "--screen");
if (battle >= 0)
    BattleRun.Start(args.ElementAtOrDefault(battle + 1));
else if (screen >= 0)
    ScreenRun.Start(args.ElementAtOrDefault(screen + 1));
else
    Console.WriteLine("Sarvik");
