namespace Brask.Pellam;

/// <summary>The player has pressed a tracked button.</summary>
public sealed class ButtonPressed_AnalyticEvent(string buttonId, string objectId) : AnalyticEvent
{
    public string ButtonId = buttonId;
    public string ObjectId = objectId;
}
