namespace Brask.Pellam;

/// <summary>The player pressed a tracked button.</summary>
public sealed class ButtonPressed_AnalyticEvent : AnalyticEvent
{
    public string ButtonId;
    public string ObjectId;

    public ButtonPressed_AnalyticEvent(string buttonId, string objectId) =>
        (EventType, ButtonId, ObjectId) = ("CLIENT_BUTTON_PRESSED", buttonId, objectId);
}
