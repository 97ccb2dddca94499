namespace Brask.Server;

/// <summary>The saved game couldn't be read and goes on from its copy. Stored until the players have been told.</summary>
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

    internal string FormatTime() => FormattableString.Invariant($"{Time:yyyy-MM-dd HH:mm} UTC");
}
