/*
 * Help sections with string keys, plus a search by parent category.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpSectionWrapper : BaseGameData<GameHelpSection, string>
{
    /// <summary>
    /// Unknown categories give an empty list.
    /// </summary>
    public List<GameHelpSection> GetSectionsByCategory(string categoryID) =>
        Items.FindAll(section => section.CategoryId == categoryID);
}
