namespace Brask.Sarvik;

/// <summary>The parameters of a game mode change, including how to return.</summary>
public class BaseModeConfig
{
    /// <summary>Leaving the mode returns to <see cref="PrevModeType"/>, whichever mode is requested.</summary>
    public bool ReturnToPrevMode { get; set; }

    public GameModeManager.GameModeType PrevModeType { get; set; }

    public object? PrevModeData { get; set; }

    /// <summary>The windows to open again in the mode.</summary>
    public TransitionWindowsInfo? WindowsInfo { get; set; }
}
