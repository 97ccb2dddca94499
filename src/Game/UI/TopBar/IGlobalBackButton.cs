namespace Brask.Sarvik.UI;

/// <summary>The back button of the top bar. It has one handler: the screen in front.</summary>
public interface IGlobalBackButton
{
    /// <summary>Takes the place of any other handler.</summary>
    void RegisterBackButtonHandler(IGlobalBackButtonHandler handler);

    /// <summary>Does nothing when another has taken its place.</summary>
    void UnregisterBackButtonHandler(IGlobalBackButtonHandler handler);
}
