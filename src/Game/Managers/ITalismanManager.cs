using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's talismans.</summary>
public interface ITalismanManager
{
    /// <returns>Those that the player owns, in the order of the ids. Empty places are left out.</returns>
    List<Talisman>? GetTalismansByIds(List<string>? ids);
}
