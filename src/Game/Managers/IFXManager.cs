namespace Brask.Sarvik.Managers;

/// <summary>Plays the effects of battles and menus.</summary>
public interface IFXManager
{
    /// <summary>Forgets what it keeps for effects to come.</summary>
    void ClearCachedEvents();

    /// <summary>Ends every effect that plays.</summary>
    void PurgeActiveFX();
}
