namespace Brask.Server;

/// <summary>Remembers which sequences of the tutorial a player has finished.</summary>
public sealed class TutorialFeature : ServerFeature
{
    /// <summary>Nobody gets this far inside the opening tutorial.</summary>
    private const int ExperiencedLevel = 4;

    /// <summary>Whoever begins behind the tutorial also chooses a name: nobody asks for it later.</summary>
    private const string NamingSequence = "fte_hub_03";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/fte/checkpoint", CompleteCheckpoint);
        routes.Add("/fte/batchUpdateFte", CompleteMany);
        routes.Add("/fte/setVersion", SetVersion);
        routes.Add("/fte/choose-card", ChooseCard);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        player.Settings.FteVersion = CurrentVersion(player.Call.Tables);
        player.Settings.FTE = preset switch
        {
            PlayerPreset.New => [],
            PlayerPreset.AfterTutorial => [.. GetOpening(player.Call).Where(id => id != NamingSequence)],
            _ => GetSequences(player.Call),
        };
    }

    /// <summary>Sequences that the tutorial got later are not for those who have left it.</summary>
    public override void OnSignIn(Player player)
    {
        if (player.Stat.Level >= ExperiencedLevel)
            Complete(player, GetOpening(player.Call));
    }

    private static int CurrentVersion(GamedataWrapper tables) => tables.Constants.GetIntConstant("tutorial_version", 0);

    private static UserSettings CompleteCheckpoint(PlayerCall call, string fteId) =>
        IsSequence(call, fteId) ? CompleteMany(call, [fteId]) : throw Refusal.NotFound();

    /// <summary>The client builds this list from constants, which may name sequences that no longer exist; those are skipped.</summary>
    private static UserSettings CompleteMany(PlayerCall call, List<string> fteList) => Complete(call.Player, fteList);

    private static UserSettings Complete(Player player, List<string> ids)
    {
        player.Settings.FTE = [.. (player.Settings.FTE ?? []).Union(ids.Where(id => IsSequence(player.Call, id)))];
        return player.Settings;
    }

    private static UserSettings SetVersion(PlayerCall call)
    {
        call.Player.Settings.FteVersion = CurrentVersion(call.Tables);
        return call.Player.Settings;
    }

    /// <summary>The chosen hero becomes the player's picture. It must be one that he has owned.</summary>
    private static void ChooseCard(PlayerCall call, string cardId) =>
        call.Player.User.SelectedCharacter = call.Player.Collection.ContainsKey(cardId) ? cardId : throw Refusal.NotFound();

    private static bool IsSequence(ServerCall call, string id) => call.Tables.FTE.Items.Exists(step => step.ID == id);

    private static List<string> GetSequences(ServerCall call) => [.. call.Tables.FTE.Items.Select(step => step.ID).Distinct()];

    private static List<string> GetOpening(ServerCall call)
    {
        var all = GetSequences(call);
        return all[..(all.IndexOf(call.Tables.Constants.GetStringConstant("fte_last_step", null) ?? "") + 1)];
    }
}
