/*
 * Shows the opponent given by Configure next to the current party, and leads on to the party
 * screen or the opponent's castle. The config is kept, so that WinConfig can return it.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A siege's opponent beside the player's party.</summary>
public sealed class SiegeConfirmController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public UserInfo? OpponentModel;
    }

    [Stored] private SiegeOpponentView OpponentView = null!;
    [Stored] private UICharacterPartyView CharacterPartyView = null!;

    private Config config = new();

    public WindowConfig WinConfig => config;

    public void Configure(WindowConfig? config)
    {
        // A null or foreign config keeps the former one, so WinConfig is never null.
        this.config = config as Config ?? this.config;
        // Without an opponent his view stays untouched, while the party is drawn in any case.
        if (this.config.OpponentModel is { } opponent)
            OpponentView.Init(opponent);
        CharacterPartyView.Init(levelData: null);
    }

    [Handler]
    public void OnChangePartyClick() => PartyManagementMode.ShowPartyMode(new());

    /// <summary>The attack starts in the opponent's castle.</summary>
    [Handler]
    public void OnBattleClick() =>
        WindowsManager.Open<SiegeOpponentOverviewWindowController>(Const.SIEGE_OPPONENT_OVERVIEW_SELECT_PREFAB, UILayer.POPUP)?.RefreshView(true);
}
