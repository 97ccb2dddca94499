namespace Brask.Sarvik.Managers;

/// <summary>Knows how finely this device draws.</summary>
public interface IRenderProfileManager
{
    /// <summary>Nothing before it has been chosen.</summary>
    IRenderProfile? ActiveProfile { get; }
}
