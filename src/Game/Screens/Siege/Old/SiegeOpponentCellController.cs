/*
 * Shows one opponent and reports him to the callback from Init when the cell is tapped.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An opponent in a list. A tap chooses him.</summary>
public sealed class SiegeOpponentCellController : Component
{
    public sealed class Config
    {
        public required UserInfo OpponentModel;
    }

    [Stored] private SiegeOpponentView? OpponentView = null;

    private Config? config;
    private Action<UserInfo>? onSelected;

    public void Init(Config config, Action<UserInfo>? onClicked)
    {
        (this.config, onSelected) = (config, onClicked);
        OpponentView?.Init(config.OpponentModel);
    }

    [Handler]
    public void OnClickCell()
    {
        // A tap before Init does nothing, and without a callback the cell is only for display.
        if (config != null)
            onSelected?.Invoke(config.OpponentModel);
    }
}
