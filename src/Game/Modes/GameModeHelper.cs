using static Brask.Sarvik.GameModeManager;

namespace Brask.Sarvik;

/// <summary>Game mode changes that remember where to return.</summary>
public static class GameModeHelper
{
    /// <summary>The next <see cref="SetModeWithReturnCheck"/> comes back here and opens the same windows.</summary>
    public static void SetModeWithReturn(GameModeType mode, BaseModeConfig config)
    {
        if (Instance is not { } manager)
            return;
        config.WindowsInfo = new();
        config.WindowsInfo.BuildWindowsInfo();
        config.PrevModeType = manager.CurrentModeType;
        config.ReturnToPrevMode = true;
        manager.SetMode(mode, config);
    }

    /// <param name="mode">Used if there is no mode to return to.</param>
    public static void SetModeWithReturnCheck(GameModeType mode, BaseModeConfig config)
    {
        if (Instance is not { } manager)
            return;
        if (manager.CurrentModeData is BaseModeConfig current)
        {
            if (current.ReturnToPrevMode)
                (mode, config.WindowsInfo) = (current.PrevModeType, current.WindowsInfo);
            else
                config.PrevModeType = manager.CurrentModeType;
        }
        manager.SetMode(mode, config);
    }
}
