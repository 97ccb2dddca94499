namespace Brask.Server;

/// <summary>Remembers which sequences of the tutorial a player has finished.</summary>
public sealed class TutorialFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/fte/checkpoint", CompleteCheckpoint);
        routes.Add("/fte/batchUpdateFte", CompleteMany);
        routes.Add("/fte/setVersion", SetVersion);
        routes.Add("/fte/choose-card", ChooseCard);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        var tables = player.Call.Tables;
        List<string> all = [.. tables.FTE.Items.Select(step => step.ID).Distinct()];
        player.Settings.FteVersion = CurrentVersion(tables);
        player.Settings.FTE = preset switch
        {
            PlayerPreset.New => [],
            PlayerPreset.AfterTutorial => all[..(all.IndexOf(tables.Constants.GetStringConstant("fte_last_step", null) ?? "") + 1)],
            _ => all,
        };
    }

    private static int CurrentVersion(GamedataWrapper tables) => tables.Constants.GetIntConstant("tutorial_version", 0);

    private static UserSettings CompleteCheckpoint(PlayerCall call, string fteId) =>
        IsSequence(call, fteId) ? CompleteMany(call, [fteId]) : throw Refusal.NotFound();

    /// <summary>The client builds this list from constants, which may name sequences that no longer exist; those are skipped.</summary>
    private static UserSettings CompleteMany(PlayerCall call, List<string> fteList)
    {
        var settings = call.Player.Settings;
        settings.FTE = [.. (settings.FTE ?? []).Union(fteList.Where(id => IsSequence(call, id)))];
        return settings;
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
}
