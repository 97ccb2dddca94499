namespace Brask.Server;

/// <summary>This server holds no tournaments: there is none to show, and nothing to join or claim.</summary>
public sealed class TournamentsFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/tournament/get", (PlayerCall _) => new Tournament());
        foreach (string action in (string[])["join", "draft-card", "claim", "quit"])
            routes.Add($"/tournament/{action}", Tournament (PlayerCall _) => throw new Refusal("ID_ERROR_SEASON_NOT_RUNNING"));
    }
}
