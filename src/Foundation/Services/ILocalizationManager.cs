namespace Brask.Pellam.Services;

/// <summary>The player's language.</summary>
public interface ILocalizationManager
{
    /// <summary>Such as "en".</summary>
    string Locale { get; }

    string GetCountryCode();

    /// <returns>"3rd" for 3.</returns>
    string LocalizeOrdinal(int value);
}
