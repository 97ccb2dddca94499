using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>What the completion answers of all kinds of battle have in common.</summary>
public interface ICompleteBattleResponse
{
    /// <summary>A <c>SimSystem.ResultTypes</c> value.</summary>
    int BattleResult { get; }

    List<ProductDrop> Rewards { get; }

    /// <summary>The heroes with the experience that they gained.</summary>
    List<UserMercenary> Party { get; }
}
