namespace Brask.Sarvik.UI;

/// <summary>A progress bar made of child widgets that all show the same value.</summary>
public sealed class ProgressWidgetsController : ProgressBase, IProgressWidget
{
    private readonly List<IProgressWidget> _progressWidgets = [];
    private string? _text;

    /// <summary>Called with the value in each frame of an animation.</summary>
    public Action<float>? OnAnimateCallback { get; set; }

    public string Text
    {
        set => SetText(value);
    }

    public void Set(float progress) => SetValue(progress);

    public void Set(float normalizedProgress, string text)
    {
        SetValue(normalizedProgress);
        SetText(text);
    }

    /// <summary>Shows both numbers, too.</summary>
    public void Set(int current, int max) => Set(Divide(current, max), Write(current, max));

    protected override void SetValue(float value)
    {
        base.SetValue(value);
        foreach (var widget in _progressWidgets)
            widget.Set(value);
    }

    protected override void SetText(string text)
    {
        if (TextLabel == null)
            return;
        base.SetText(text);
        _text = text;
    }

    protected override void OnMoved(float value, bool isNew)
    {
        if (isNew)
            PlayTick();
        Set(value, "");
    }

    protected override void OnAnimated(float value) => OnAnimateCallback?.Invoke(value);

    protected override void OnCreate()
    {
        GetAllInChildren(_progressWidgets, inactive: true);
        _progressWidgets.Remove(this);
    }

    // Widgets that were inactive have missed the updates.
    protected override void OnEnable()
    {
        SetValue(Value);
        if (_text != null)
            SetText(_text);
    }
}
