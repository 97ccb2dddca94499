namespace Brask.Server;

/// <summary>Answers what the shared records ask, from the server's tables and clock and from one player's state.</summary>
internal sealed class ServerRecordContext(ServerCall call, Player? owner) : RecordContext
{
    public override GamedataWrapper Gamedata => call.Tables;
    public override double Now => call.NowSeconds;
    public override UserStat? UserStat => owner?.Stat;

    public override UserMercenary? FindMercenary(string? id) => owner?.FindHero(id);

    public override List<Talisman>? FindTalismans(List<string>? ids) => owner?.FindTalismans(ids ?? []);

    public override int GetItemQuantity(string id) => owner?.CountItem(id) ?? 0;

    public override bool IsAchievementUnlocked(string id) => owner?.UnlockedAchievements.Contains(id) ?? false;
}
