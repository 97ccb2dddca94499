namespace Brask.Server;

/// <summary>Lists the modifiers that run for everybody. The client reads those of boost items from the player's statistics.</summary>
public sealed class ModifiersFeature : ServerFeature
{
    public override void MapRoutes(Routes routes) => routes.Add("/modifier", List, storeAnswer: false);

    private static ModifiersResponse List(PlayerCall call) => new()
    {
        Modifiers = SeasonCalendar.Running(call, SeasonCalendar.Modifier).ConvertAll(season =>
        {
            var row = call.Tables.Modifiers.FindByPK(season.RowId)!;
            return new ModifierEvent { ID = season.Id, Title = row.Title, Description = $"ID_EVENT_{row.Id.ToUpperInvariant()}", Icon = row.Icon, EndTime = season.End };
        }),
    };
}
