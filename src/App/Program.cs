using Brask.Sarvik.App;

int battle = Array.IndexOf(args, "--battle");
if (battle >= 0)
    BattleRun.Start(args.ElementAtOrDefault(battle + 1));
else
    Console.WriteLine("Sarvik");
