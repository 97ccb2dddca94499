using System.Globalization;

namespace Brask.Pellam.Services;

/// <summary>How dates and numbers are written in the player's language.</summary>
public interface ICultureProvider
{
    /// <returns>Null before there are texts.</returns>
    CultureInfo? GetCultureInfo();
}
