/*
 * Picks a defend icon for an objective of the player's team and a destroy icon for one of the
 * opponent's, and deactivates its own object in every other case, so Init suits actors that are no
 * objective too.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Marks a health bar as that of something to destroy or to defend.</summary>
public sealed class ObjectiveInfoWidget : Component
{
    [Stored] private Image? _Image = null;

    public void Init(Config config)
    {
        string? icon = config switch
        {
            { Objective: true, Team: SimAgentController.PLAYER_TEAM } => "icon_defend_structure",
            { Objective: true, Team: SimAgentController.OPPONENT_TEAM } => "icon_destroy_objective",
            _ => null,
        };
        // Set on both outcomes, so a reused widget reappears when it gets an objective again.
        Object.Active = icon != null;
        if (icon != null)
            SetIcon(Const.AFFINITY_ICONS_DIR + icon);
    }

    public void SetIcon(string iconPath) => _Image?.Sprite = UIPrefabsManager.LoadSprite(iconPath);

    public sealed class Config
    {
        public int Team;
        public bool Objective;
    }
}
