namespace Brask.Server;

/// <summary>What a server holds before any real player arrives.</summary>
public static class World
{
    /// <summary>In the order in which they were made.</summary>
    public static List<Player> MadeUpPlayers(this ServerCall call) => call.Store.Keys<MadeUpPlayer>().ConvertAll(call.GetPlayer);

    /// <param name="name">As content/server writes it.</param>
    public static Player GetMadeUpPlayer(this ServerCall call, string name) =>
        call.MadeUpPlayers().Find(player => player.MadeUp!.Name == name) ?? throw new KeyNotFoundException($"There is no made-up player '{name}'.");

    /// <summary>A saved game gets the made-up players who have come since, and the others' parties as they are now.</summary>
    internal static void SetUp(ServerCall call)
    {
        var known = call.Store.Keys<MadeUpPlayer>().ConvertAll(id => (Id: id, MadeUp: call.Store.FindWhole<MadeUpPlayer>(id)));
        foreach (var row in call.Content.Read<List<MadeUpPlayer>>("players"))
        {
            var (id, madeUp) = known.Find(player => player.MadeUp?.Name == row.Name);
            if (madeUp == null)
                PlayerFactory.Create(call, row);
            else if (!madeUp.Party.SequenceEqual(row.Party))
                call.Store.Put(id, madeUp with { Party = row.Party });
        }
        if (known.Count > 0)
            return;
        foreach (var feature in call.Features)
            feature.SetUpWorld(call);
    }

    /// <summary>Mends what a clock that was ahead has left behind. Earlier versions stored no time of the last change: they are looked through once.</summary>
    internal static void LimitTimes(ServerCall call)
    {
        var lastChange = call.Store.FindWhole<LastChange>("");
        if (lastChange?.Time <= call.Now)
            return;
        var players = call.Summaries().Where(player => !player.IsMadeUp).Select(player => call.GetPlayer(player.Id)).ToList();
        foreach (var feature in call.Features)
        {
            feature.LimitTimes(call);
            players.ForEach(player => LimitTimes(feature, player));
        }
        call.Store.Put("", new LastChange(call.Now, lastChange?.Number ?? 0));
    }

    private static void LimitTimes(ServerFeature feature, Player player)
    {
        try
        {
            feature.LimitTimes(player);
        }
        catch (InvalidDataException)
        {
            // It has been reported. Everybody else plays on.
        }
    }
}
