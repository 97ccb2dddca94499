/// <summary>A tracker whose owner fills in the renderers.</summary>
public sealed class FXCustomVisibilityTracker : FXVisibilityTracker;
