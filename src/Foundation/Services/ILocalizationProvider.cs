namespace Brask.Pellam.Services;

/// <summary>Translates text ids such as "ID_HEAL" into the player's language.</summary>
public interface ILocalizationProvider
{
    bool Initialized { get; }

    /// <returns>The identifier itself when there is no text for it.</returns>
    string Localize(string input);

    string Localize(string input, params object?[] args);
}
