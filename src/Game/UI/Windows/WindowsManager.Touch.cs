using Engine;

namespace Brask.Sarvik.UI;

// Only a battle is played with several fingers; elsewhere a second one would press two things at once.
public sealed partial class WindowsManager
{
    /// <summary>The setting outside battles.</summary>
    public static bool MultiTouchEnabledDebugOverride { get; set; }

    public static bool MultiTouchEnabled
    {
        get => Input.MultiTouch;
        set => Input.MultiTouch = value;
    }

    /// <param name="isBattleInFront">Nothing covers the battle, if there is one.</param>
    private static void SetMultiTouch(bool isBattleInFront) =>
        MultiTouchEnabled = (isBattleInFront && GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.CombatMode)
            || MultiTouchEnabledDebugOverride;
}
