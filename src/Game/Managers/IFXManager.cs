namespace Brask.Sarvik.Managers;

/// <summary>Plays the effects of battles and menus.</summary>
public interface IFXManager
{
    /// <summary>Clears the cached effect events.</summary>
    void ClearCachedEvents();

    /// <summary>Ends every effect that plays.</summary>
    void PurgeActiveFX();
}
