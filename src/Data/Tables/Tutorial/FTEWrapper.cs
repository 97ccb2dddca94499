/*
 * Serves tutorial steps from a table in which several rows share an id, and returns a sequence
 * sorted by step number.
 */
namespace Brask.Client.Gamedata;

public sealed class FTEWrapper : BaseGameData<FTEData, string>
{
    public List<FTEData> GetFTESequence(string? id) => [.. FindMultipleByPK(id).OrderBy(step => step.Sequence)];

    /// <summary>
    /// The match is case-sensitive, and an id shared by several steps is returned once.
    /// </summary>
    public List<string> GetIdsFromPrefix(string prefix) =>
        GetAllIds().FindAll(id => id.StartsWith(prefix, StringComparison.Ordinal));

    public List<string> GetAllIds() => [.. Items.Select(step => step.ID).Distinct()];
}
