namespace Brask.Sarvik.UI;

/// <summary>Answers the back button of the top bar.</summary>
public interface IGlobalBackButtonHandler
{
    void OnBackButton();
}
