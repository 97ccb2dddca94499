namespace Brask.Server;

/// <summary>The saved game, or a part of it, couldn't be read and comes from its copy. Stored until the players have been told.</summary>
/// <param name="Time">Of the last change that the copy has.</param>
public sealed record RestoredSave(DateTime Time)
{
    /// <summary>On a server of several players, each of them gets a letter about it.</summary>
    internal static void Announce(ServerCall call)
    {
        if (call.Store.Find<RestoredSave>("") is not { } restored)
            return;
        call.Store.Remove<RestoredSave>("");
        foreach (var summary in call.Summaries().Where(summary => !summary.IsMadeUp))
            call.GetPlayer(summary.Id).SendGift("ID_MAIL_RESTORED_SUBJECT", "ID_MAIL_FROM_HERALD", "ID_MAIL_RESTORED_MESSAGE", [], new() { MsgArgs = [restored.FormatTime()] });
    }

    internal void Store(Database database) => database.Execute("REPLACE INTO documents VALUES (?1, '', ?2)", nameof(RestoredSave), ServerJson.Write(this));

    internal string FormatTime() => FormattableString.Invariant($"{Time:yyyy-MM-dd HH:mm} UTC");
}
