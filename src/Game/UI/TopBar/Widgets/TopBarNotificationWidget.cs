using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells the player what an event still asks of him, and turns into a "done" marker.</summary>
public sealed class TopBarNotificationWidget : TopBarActionButton
{
    public SceneObject? Complete;
    public Label? CompleteText;

    public void Init(Action? onClick, string label)
    {
        this.onClick = onClick;
        SetComplete(false);
        SetButtonText(label);
    }

    /// <summary>Tells that the player is ranked in an event, or how many points that takes.</summary>
    /// <param name="pointsIcon">An inline icon.</param>
    public void ShowRanking(bool isRanked, int minimumPoints, string pointsIcon)
    {
        onClick = null;
        SetComplete(isRanked);
        SetButtonText(LocalizeText(
            isRanked ? "ID_COLISEUM_RANKED_NOTIFICATION_COMPLETE_LABEL" : "ID_COLISEUM_RANKED_NOTIFICATION_INCOMPLETE_TEXT", pointsIcon, minimumPoints));
    }

    public void SetComplete(bool isShown) => Complete.SafeSetActive(isShown);

    public void SetButtonText(string text)
    {
        if (Complete is { Active: true })
            CompleteText.SafeSetText(text);
        else
            Button?.SetText(text);
    }
}
