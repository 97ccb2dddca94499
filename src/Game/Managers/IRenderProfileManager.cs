namespace Brask.Sarvik.Managers;

/// <summary>Holds the device's graphics quality profile.</summary>
public interface IRenderProfileManager
{
    /// <summary>Null before it has been chosen.</summary>
    IRenderProfile? ActiveProfile { get; }
}
