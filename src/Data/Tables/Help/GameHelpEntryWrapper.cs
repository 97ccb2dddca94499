/*
 * Help pages with string keys, plus a linear search by section.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpEntryWrapper : BaseGameData<GameHelpEntry, string>
{
    /// <summary>
    /// Builds a new list in table order, empty without matches; Order isn't applied.
    /// </summary>
    public List<GameHelpEntry> GetEntriesBySection(string sectionId) => Items.FindAll(entry => entry.SectionId == sectionId);
}
