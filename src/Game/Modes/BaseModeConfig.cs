namespace Brask.Sarvik;

/// <summary>What a change of the game mode is asked for with, and the way back from there.</summary>
public class BaseModeConfig
{
    /// <summary>Whoever leaves the mode goes back to <see cref="PrevModeType"/>, wherever he asks to go.</summary>
    public bool ReturnToPrevMode { get; set; }

    public GameModeManager.GameModeType PrevModeType { get; set; }

    public object? PrevModeData { get; set; }

    /// <summary>The windows to open again in the mode.</summary>
    public TransitionWindowsInfo? WindowsInfo { get; set; }
}
