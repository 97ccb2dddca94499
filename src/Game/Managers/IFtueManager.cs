namespace Brask.Sarvik.Managers;

/// <summary>Leads new players through their first time in the game.</summary>
public interface IFtueManager
{
    bool InTutorial { get; }
}
