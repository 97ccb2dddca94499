using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's talismans.</summary>
public sealed class TalismanManager : ITalismanManager
{
    private List<Talisman> talismans = [];

    public void ReplaceTalismans(List<Talisman> all) => talismans = all;

    public List<Talisman>? GetTalismansByIds(List<string>? ids) => ids?.SelectMany(id => talismans.Where(talisman => talisman.Id == id)).ToList();
}
