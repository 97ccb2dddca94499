using Engine;

/// <summary>Accepts the evolution's move message and ignores it.</summary>
public sealed class FXEvoListener : FXMessageListener
{
    [Handler]
    public void OnMoveFXEvent()
    {
    }
}
