namespace Brask.Pellam.UI.Store;

/// <summary>A store whose offers change at a set time, or earlier for a price.</summary>
public interface ITimedStore
{
    /// <summary>A Unix timestamp in seconds.</summary>
    double RefreshTime { get; }

    int RefreshCost { get; }

    /// <summary>The currency's key in the game data.</summary>
    string RefreshCostType { get; }
}
