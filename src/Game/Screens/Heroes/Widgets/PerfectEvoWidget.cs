namespace Brask.Sarvik.UI;

/// <summary>The badge that announces a perfect evolution.</summary>
public sealed class PerfectEvoWidget : FadingWidget;
