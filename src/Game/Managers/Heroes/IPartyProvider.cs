using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>Supplies the party of one feature.</summary>
public interface IPartyProvider
{
    /// <param name="includeEmpty">Empty or unknown slots appear as null instead of being left out.</param>
    List<UserMercenary?> GetCurrentParty(bool includeEmpty);

    /// <param name="message">The text id of the reason why the party may not fight.</param>
    bool IsPartyValid(out string message);
}
