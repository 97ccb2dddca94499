namespace Brask.Pellam.UI.Store;

/// <summary>A store whose offer slots are bought one by one.</summary>
public interface IExpandableStore
{
    int MaxSize { get; }

    int CurrentSize { get; }

    int NextExpansionPrice { get; }

    /// <summary>The currency's key in the game data.</summary>
    string NextExpansionCurrencyId { get; }
}
