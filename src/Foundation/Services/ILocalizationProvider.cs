namespace Brask.Pellam.Services;

/// <summary>Gives the player's language to the texts, which the code knows by identifiers such as "ID_HEAL".</summary>
public interface ILocalizationProvider
{
    bool Initialized { get; }

    /// <returns>The identifier itself when there is no text for it.</returns>
    string Localize(string input);

    string Localize(string input, params object?[] args);
}
