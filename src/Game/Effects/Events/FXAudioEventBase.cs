using Brask;

/// <summary>What the two sound events share.</summary>
public abstract class FXAudioEventBase : FXEvent
{
    /// <summary>On a general effect, an event that has played does not play again.</summary>
    public bool OneShot = true;

    /// <summary>Skips the sound when it was requested a moment ago.</summary>
    public bool CheckLastPlayed;

    protected bool IsSpent => hasPlayedEvent && OneShot && BraskBootParams.HasAppLaunched && Effect is FX;
}
