using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Says on its label how long ago something was, and keeps that current.</summary>
public sealed class AgeText : Component
{
    private DateTime? date;
    private double nextUpdate;

    /// <param name="moment">In UTC. Null empties the label.</param>
    public void Show(DateTime? moment)
    {
        date = moment;
        UpdateText();
    }

    protected override void OnFrame()
    {
        if (date != null && Clock.Now >= nextUpdate)
            UpdateText();
    }

    private void UpdateText()
    {
        nextUpdate = Clock.Now + 1;
        Get<Label>().SafeSetText(date is { } moment ? UITimeUtility.GetDeltaFromDate(moment) : "");
    }
}
