/*
 * Lists the ids of help categories, sections and entries, read from the game data anew on each
 * call, and returns just the blank choice when there is no provider or no data.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Sarvik;

/// <summary>The ids that a screen's help button can name, for tools that offer them. The first choice is none.</summary>
public static class HelpGameDataHelper
{
    /// <summary>
    /// A space is not an empty string, so code that receives it has to test for white space, as
    /// HelpTabController does with the entry.
    /// </summary>
    private const string NO_CHOICE = " ";

    private static GamedataWrapper? Gamedata => ServiceLocator.Get<IGamedataProvider>()?.Gamedata;

    public static string[] GetCategories() => [NO_CHOICE, .. (Gamedata?.GameHelpCategories.Items ?? []).Select(category => category.Id)];

    public static string[] GetSections() => [NO_CHOICE, .. (Gamedata?.GameHelpSections.Items ?? []).Select(section => section.Id)];

    public static string[] GetEntries() => [NO_CHOICE, .. (Gamedata?.GameHelpEntries.Items ?? []).Select(entry => entry.Id)];

    public static string[] GetSectionsForCategory(string category) =>
        [NO_CHOICE, .. (Gamedata?.GameHelpSections.GetSectionsByCategory(category) ?? []).Select(section => section.Id)];

    public static string[] GetEntriesForSection(string section) =>
        [NO_CHOICE, .. (Gamedata?.GameHelpEntries.GetEntriesBySection(section) ?? []).Select(entry => entry.Id)];
}
