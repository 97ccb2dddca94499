namespace Brask.Sarvik.Managers;

/// <summary>Plays the cinematics of a battle. There is one as long as the battle lasts.</summary>
public interface INISManager
{
    bool IsPlayingNIS { get; }
}
