using Engine;

/// <summary>Hit-stop timings that several effects share, on a template in "TimeScale/Events".</summary>
public sealed class FXTimeScaleEventProperty : Component
{
    public FXTimeScaleEventPropertiesContainer properties = new();
}
