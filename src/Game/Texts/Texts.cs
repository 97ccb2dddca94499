using Brask.Pellam.Services;

namespace Brask;

/// <summary>Texts in the player's language, for code outside the UI's components. Before they are loaded, an id stands for its text.</summary>
public static class Texts
{
    public static string Localize(string id) => ServiceLocator.Get<ILocalizationProvider>()?.Localize(id) ?? id;

    /// <summary>Fills the text's placeholders "{0}", "{1}" and so on.</summary>
    public static string Localize(string id, params object?[] args) => ServiceLocator.Get<ILocalizationProvider>()?.Localize(id, args) ?? id;
}
