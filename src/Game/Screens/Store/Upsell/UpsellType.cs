namespace Brask.Sarvik.UI;

public enum UpsellType
{
    /// <summary>Premium currency.</summary>
    Gem = 0,

    /// <summary>Soft currency.</summary>
    Corrim = 1,

    /// <summary>The campaign's energy.</summary>
    Energy = 2,
}
